/** A kind of record that a file can be imported as. */
export interface BusinessObject {
  readonly id: number;
  readonly name: string;
}

/** A file that was imported, and what came of it. */
export interface CsvImportRecord {
  readonly id: number;
  /** Where the file is stored. */
  readonly csv_file: string;
  readonly is_scheduled?: boolean;
  /** The server is through with it, well or not. */
  readonly parsed?: boolean;
  /** "IN_PROGRESS" or "CANCELED", among others. */
  readonly parse_status?: string;
  readonly reason?: string | readonly string[];
  readonly parse_json_response?: {
    readonly status?: number;
    readonly message?: string | readonly string[];
  };
  readonly sys_created_by?: string;
  readonly sys_date_created?: string;
}

/** A file that the server fetches again and again. */
export interface CsvImportSchedule {
  readonly id: number;
  readonly business_object: number;
  /** "SFTP" or "SCP". */
  readonly protocol: string;
  /** The server has either a name or an address. */
  readonly dns_name: string | null;
  readonly ip_address: string | null;
  readonly port_number: number | string;
  readonly remote_file_path: string;
  readonly username: string;
  readonly password?: string;
  /** The unit of the `interval`: "DAYS" or "HOURS". */
  readonly periodicity: string;
  readonly interval: number;
  /** The first run, in UTC. */
  readonly start_time: string;
  readonly parse_now?: boolean;
  readonly connection_timeout?: number;
  readonly sys_date_updated?: string;
}
