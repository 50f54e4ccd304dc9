namespace zub.sdk.host;

/// <summary>How a question to a service ended.</summary>
internal enum ServiceReply
{
    Given,

    /// <summary>The service will not do it, and says why.</summary>
    Refused,

    /// <summary>The session of the account has ended, for instance because somebody signed in elsewhere.</summary>
    SessionOver,

    /// <summary>The question never left this machine.</summary>
    NotSent,

    /// <summary>Nobody knows whether the service has done what it was asked.</summary>
    Lost,
}
