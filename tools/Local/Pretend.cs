namespace EmberAndOath.Local;

/// <summary>Stands in for an outside service. Every class of this project that has this interface is found and installed.</summary>
public interface IPretendService
{
    /// <summary>Takes its place in <see cref="PlatformServices"/> or <see cref="ServiceSettings"/>. The game hasn't started yet.</summary>
    void Install();
}

/// <summary>Turns this process's game towards the stand-ins. Stories and tests use the same ones, and read what they recorded.</summary>
public static class Pretend
{
    private static readonly Type[] TYPES =
        [.. typeof(Pretend).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IPretendService)) && !type.IsAbstract)];

    private static List<IPretendService> installed = [];

    static Pretend() => SharedState.Register(static () => installed = []);

    public static string ServerAddress { get; private set; } = "";

    /// <summary>Counts from 1. Each player on this machine is somebody else to the services too.</summary>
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
