namespace EmberAndOath.Local;

/// <summary>Sets the address of shared links. It leads nowhere, but the game opens such a link when it is started with "-link".</summary>
public sealed class PretendLinks : IPretendService
{
    public void Install() => ServiceSettings.Current = ServiceSettings.Current with { LINK_ADDRESS = "https://ember-and-oath.example" };
}
