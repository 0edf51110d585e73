using System.Runtime.CompilerServices;

namespace EmberAndOath.Client;

/// <summary>Connects the rules to the program: they get its log, and are reset with its shared state.</summary>
internal static class RulesConnection
{
    // From the first line on, so that no test and no tool can forget it.
    [ModuleInitializer]
    internal static void Connect()
    {
        SharedState.Register(Renew);
        Renew();
    }

    private static void Renew()
    {
        RulesHost.Reset();
        RulesHost.Log = static (level, line) => Log.Write((LogLevel)level, line);
        Data.SetData(new Data());
    }
}
