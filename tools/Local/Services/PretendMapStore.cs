namespace EmberAndOath.Local;

/// <summary>The store of players' maps is a folder of the stand-in server.</summary>
public sealed class PretendMapStore : IPretendService
{
    public void Install() => ServiceSettings.Current = ServiceSettings.Current with { MAP_REPOSITORY_URL = Pretend.ServerAddress + "/maps" };
}
