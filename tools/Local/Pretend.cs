namespace EmberAndOath.Local;

/// <summary>Stands in for an outside service. Every class of this project that has this interface is found and installed.</summary>
public interface IPretendService
{
    /// <summary>Called before the game starts, to enter the service into <see cref="PlatformServices"/> or <see cref="ServiceSettings"/>.</summary>
    void Install();
}

/// <summary>Lets the game in this process use the stand-in server and the pretend services, from which stories and tests can read.</summary>
public static class Pretend
{
    private static readonly Type[] TYPES =
        [.. typeof(Pretend).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IPretendService)) && !type.IsAbstract)];

    private static List<IPretendService> installed = [];

    static Pretend() => SharedState.Register(static () => installed = []);

    public static string ServerAddress { get; private set; } = "";

    /// <summary>Counts from 1. The services give each player on this machine identities of their own.</summary>
    public static int Player { get; private set; }

    public static void InstallAll(string serverAddress, int player = 1)
    {
        ServerAddress = serverAddress;
        Player = player;
        ServiceSettings.Current = ServiceSettings.Current.WithServer(serverAddress);
        installed = [.. TYPES.Select(type => (IPretendService)Activator.CreateInstance(type)!)];
        installed.ForEach(service => service.Install());
    }

    public static T Get<T>() where T : IPretendService => installed.OfType<T>().Single();
}
