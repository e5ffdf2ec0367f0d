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

/** A category of the connected service desk, and the product whose questions and workflow it takes. */
export interface SnowMapChoice {
  readonly default_product: number;
  readonly snow_category_id: string;
  readonly snow_category_name?: string;
}

/** What the connected service desk takes for what is ordered from one of our categories. */
export interface SnowWorkflowMap extends SnowMapChoice {
  readonly id: number;
  readonly catalog_category: number;
}
