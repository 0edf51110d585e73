namespace EmberAndOath.Client;

/// <summary>Celebrates a match that the local player's side has won.</summary>
public interface IEndAnimation
{
    bool IsOpen();

    void Show(Game game, UIViewController parent, Action closed);
}
