namespace EmberAndOath.Client;

/// <summary>Shows advertisements.</summary>
public interface IAdvertising
{
    /// <summary>Fills the screen between two things that the player does. It calls back in every case, shown or not.</summary>
    void ShowInterstitial(Action done);
}

/// <summary>Has none to show.</summary>
public sealed class NoAdvertising : IAdvertising
{
    public void ShowInterstitial(Action done) => done();
}
