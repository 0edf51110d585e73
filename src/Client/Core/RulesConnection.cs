using System.Runtime.CompilerServices;

namespace EmberAndOath.Client;

/// <summary>Gives the rules the program's log, and resets them together with <see cref="SharedState"/>.</summary>
internal static class RulesConnection
{
    // Runs when the assembly is loaded, so tests and tools need no call of their own.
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
