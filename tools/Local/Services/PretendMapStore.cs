namespace EmberAndOath.Local;

/// <summary>Lets the game download players' maps from the stand-in server.</summary>
public sealed class PretendMapStore : IPretendService
{
    public void Install() => ServiceSettings.Current = ServiceSettings.Current with { MAP_REPOSITORY_URL = Pretend.ServerAddress + "/maps" };
}
