/*
 * Passes clicks on the practice home page to its controller and shows the current practice deck.
 * Awake connects each button to a ButtonClick method, which raises the signal that BindController
 * has tied to an action. The controls come from OfflineHomeLayout and must be set before Awake.
 */
namespace EmberAndOath.Client;

/// <summary>The home page for practice: the player's banner, the play button and the deck.</summary>
public sealed class OfflineHomeView : View
{
    public EmberButton playButton = null!, editDeckButton = null!, goOnlineButton = null!;
    public RoundButton settingsButton = null!;
    public SmallDeckView smallDeckView = null!;

    public Signal OnPlay = new(), OnEditDeck = new(), OnGoOnline = new(), OnOpenSettings = new();

    public void BindController(Action play, Action editDeck, Action goOnline, Action openSettings)
    {
        OnPlay.SetListener(play);
        OnEditDeck.SetListener(editDeck);
        OnGoOnline.SetListener(goOnline);
        OnOpenSettings.SetListener(openSettings);
    }

    public override void Show()
    {
        // Reads the deck before the page appears, so that it doesn't show an old one.
        UpdateUI();
        base.Show();
    }

    /// <summary>
    /// Fetches the deck anew on each call, so it must be called again after the deck was edited.
    /// </summary>
    public void UpdateUI() => smallDeckView.UpdateUI(DeckUtils.GetOfflineDeck());

    public void ButtonClick_Play() => OnPlay.Invoke();

    public void ButtonClick_EditDeck() => OnEditDeck.Invoke();

    public void ButtonClick_GoOnline() => OnGoOnline.Invoke();

    public void ButtonClick_Settings() => OnOpenSettings.Invoke();

    protected override void Awake()
    {
        playButton.onClick += ButtonClick_Play;
        editDeckButton.onClick += ButtonClick_EditDeck;
        goOnlineButton.onClick += ButtonClick_GoOnline;
        settingsButton.onClick += ButtonClick_Settings;
    }
}
