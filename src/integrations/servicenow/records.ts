export interface SnowCredentials {
  readonly url: string;
  readonly username: string;
  readonly password?: string;
}

/** What a test of the connection has found out. */
export interface SnowConnectionStatus {
  readonly URL_IS_VALID: boolean;
  readonly AUTHENTICATION_VALID: boolean;
  readonly QUARVEL_APP_AVAILABLE: boolean;
}

/** Which category and product the connected service desk takes for what is ordered from one of our categories. */
export interface SnowWorkflowMap {
  readonly id: number;
  readonly catalog_category: number;
  readonly default_product: number;
  readonly snow_category_id: string;
  readonly snow_category_name?: string;
}
