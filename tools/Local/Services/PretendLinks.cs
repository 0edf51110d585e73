namespace EmberAndOath.Local;

/// <summary>Gives shared links an address. It leads nowhere, but "-link" takes such a link back in.</summary>
public sealed class PretendLinks : IPretendService
{
    public void Install() => ServiceSettings.Current = ServiceSettings.Current with { LINK_ADDRESS = "https://ember-and-oath.example" };
}
