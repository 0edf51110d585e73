namespace EmberAndOath.Client;

/// <summary>A pop-up of the home page that decides itself when it is due.</summary>
public interface IHomePopUp
{
    bool ShouldShow();
}
