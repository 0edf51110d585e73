namespace EmberAndOath.Client;

/// <summary>A pop-up that knows by itself when it is due.</summary>
public interface IHomePopUp
{
    bool ShouldShow();
}
