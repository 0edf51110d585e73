namespace EmberAndOath.Client;

/// <summary>Tells that somebody is out of a match that goes on.</summary>
public interface IPlayerLostNotice
{
    void Show(Player player, UIViewController parent, Action? closed);
}
