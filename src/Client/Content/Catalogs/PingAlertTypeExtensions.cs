namespace EmberAndOath.Client;

public static class PingAlertTypeExtensions
{
    extension(PingAlertType type)
    {
        /// <summary>A call for help has no text, only a picture.</summary>
        public LocKey GetNameKey() => type switch
        {
            PingAlertType.ATTACK => LocKey.ATTACK,
            PingAlertType.DEFEND => LocKey.DEFEND,
            PingAlertType.TRANSFER => LocKey.TRANSFER_ME,
            _ => LocKey.ERROR,
        };
    }
}
