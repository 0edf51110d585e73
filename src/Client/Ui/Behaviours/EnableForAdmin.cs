namespace EmberAndOath.Client;

/// <summary>Shows an object only to administrators, who are those with a console. Decided once, when this wakes.</summary>
public sealed class EnableForAdmin : EnableWhenCreated
{
    protected override bool IsEnabled => GameConsole.HasInstance && GameConsole.Instance.Enabled;
}
