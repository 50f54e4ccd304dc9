/*
 * Names the numbers for byReturnCode and for the reason of stKickOutUserCmd; the two classes count
 * separately, so 1 is a version error in one and KICK_BYGM in the other.
 */
namespace ProtoCmd;

/// <summary>Why the login server or the gateway refuses.</summary>
public static class LOGINRESULT
{
    /// <summary>
    /// Equals the default of a uint, so a byReturnCode that was not set also reads as this.
    /// </summary>
    public const int LOGIN_RETURN_UNKNOWN = 0;
    public const int LOGIN_RETURN_VERSIONERROR = 1;
    public const int LOGIN_RETURN_UUID = 2;
    public const int LOGIN_RETURN_DB = 3;
    public const int LOGIN_RETURN_PASSWORDERROR = 4;
    public const int LOGIN_RETURN_CHANGEPASSWORD = 5;
    public const int LOGIN_RETURN_IDINUSE = 6;
    public const int LOGIN_RETURN_IDINCLOSE = 7;
    public const int LOGIN_RETURN_GATEWAYNOTAVAILABLE = 8;
    public const int LOGIN_RETURN_USERMAX = 9;
    public const int LOGIN_RETURN_ACCOUNTEXIST = 10;
    /// <summary>
    /// The one code named a success, so a reader that takes each number here for a refusal has to
    /// except 11.
    /// </summary>
    public const int LOGON_RETURN_ACCOUNTSUCCESS = 11;
    public const int LOGIN_RETURN_CHARNAMEREPEAT = 12;
    public const int LOGIN_RETURN_USERDATANOEXIST = 13;
    public const int LOGIN_RETURN_USERNAMEREPEAT = 14;
    public const int LOGIN_RETURN_TIMEOUT = 15;
    public const int LOGIN_RETURN_PAYFAILED = 16;
    public const int LOGIN_RETURN_JPEG_PASSPORT = 17;
    public const int LOGIN_RETURN_LOCK = 18;
    public const int LOGIN_RETURN_WAITACTIVE = 19;
    public const int LOGIN_RETURN_INVALIDZONE = 20;
    public const int LOGIN_RETURN_INVALIDNAME = 21;
    public const int LOGIN_RETURN_NEEDRELOGON = 22;
    public const int LOGIN_RETURN_PARSE_ERROR = 23;
    public const int LOGIN_RETURN_VERIFY_ERROR = 24;
}

/// <summary>Why the server ends a session.</summary>
public static class enumKickOutReason
{
    /// <summary>
    /// Zero is a real reason here, so an unset reason cannot be told from a repeated login.
    /// </summary>
    public const int KICK_REPEATLOGIN = 0;
    public const int KICK_BYGM = 1;
    public const int KICK_HACK = 2;
    public const int KICK_STOP = 3;
}
