/*
 * Carries spectators' emotes in both directions. SelectEmote sends the chosen one to the server,
 * while Update has waiting messages processed, which arrive in HandleMessage and end in ShowEmote
 * as a rising SpectatorEmote. The mute setting lies in PersistentData and stops sending as well as
 * showing.
 */
namespace EmberAndOath.Client;

/// <summary>Lets a spectator send emotes, and shows the emotes of all spectators to everybody in the match.</summary>
public sealed class SpectatorChatViewController() : UIViewController<SpectatorChatView>(SpectatorChatView.Build), IMessageConsumer, INavigatable
{
    private const float STRIP = 280;

    /// <summary>
    /// An emote that the filter refuses isn't sent, and the strip stays open.
    /// </summary>
    private readonly SpamFilter spamFilter = new(shortLimitSeconds: 1, longLimitSeconds: 10, longLimitMaxMessageCount: 3);

    // Beside the column of players.
    private readonly Box spectatorEmoteStartTransform = new() { Name = "Cheers", Place = Place.At(Spot.BOTTOM_RIGHT, 440, 400, STRIP, 0) };

    private static bool IsMuted => PersistentData.GetBool(Variables.SPECTATOR_CHAT_MUTED, false);

    public override void Open()
    {
        base.Open();
        // While the strip is open, navigating back reaches HandleNavigationBack and closes it.
        UIFocusController.Instance.PushWhile(WhileOpen, this);
        UpdateMuteSpectatorsUI();
    }

    public void HandleNavigationBack() => Close();

    public void ButtonClick_OpenChat() => Open();

    public void ButtonClick_Close() => Close();

    public void ButtonClick_MuteSpectators()
    {
        PersistentData.SetBool(Variables.SPECTATOR_CHAT_MUTED, !IsMuted);
        PersistentData.Save();
        UpdateMuteSpectatorsUI();
    }

    /// <summary>Sends the emote. It is shown to the sender, too, only when the server passes it on to everybody.</summary>
    public void SelectEmote(EmoteType emoteType)
    {
        // Muted spectators get a hint at the mute button instead. This comes before the filter, so
        // such a click doesn't count towards its limits.
        if (IsMuted)
        {
            InGameChatViewController.ShowMutedHint(view.muteButton, TooltipSide.TOP);
        }
        else if (spamFilter.RegisterEvent())
        {
            PlayerMatchModule.SpectatorEmote(Data.Instance.matchId, InformationController.LocalUserId, emoteType);
            Close();
        }
    }

    /// <summary>A phrase, or an emote of a later version, has no picture and is dropped.</summary>
    public void ShowEmote(EmoteType emoteType)
    {
        if (!emoteType.IsIcon() || emoteType.GetSprite() is null)
            return;

        // The random number lies from 0 to just under 1, so the emote starts between -140 and 140
        // from the middle of the strip: 0.25 gives -70.
        var emote = new SpectatorEmote { Place = Place.At(Spot.CENTRE, (Chance.ForLooks.NextSingle() - 0.5f) * STRIP) };
        // Initialize comes after the emote has its place, because it takes the current x as the
        // middle of the swaying.
        spectatorEmoteStartTransform.AddChild(emote).Initialize(emoteType);
    }

    public bool CanHandleMessage(GameMessageType type) => type == GameMessageType.SPECTATOR_EMOTE;

    public void HandleMessage(Message message)
    {
        if (InformationController.SignedInUser is not null && message is SpectatorEmoteMessage emote)
            OnSpectatorEmoteMessage(emote);
    }

    protected override void Awake()
    {
        base.Awake();
        // The box hangs in the room and not in the view, so emotes can be seen while the strip is
        // closed.
        Room!.AddChild(spectatorEmoteStartTransform);
    }

    protected override void Connect()
    {
        // Phrases in the deck are left out. When nobody is signed in, the pool gets an empty list.
        view.emotePool.Set(InformationController.SignedInUser?.userEmote.emoteDeck.FindAll(emote => emote.IsIcon()) ?? []);
        // The handlers are attached after Set, because only then does the pool have its items.
        view.emotePool.GetActiveItems().ForEach(item => item.OnSelectEmote += SelectEmote);
        view.muteButton.onClick += ButtonClick_MuteSpectators;
        view.closeButton.onClick += ButtonClick_Close;
    }

    protected override void Update() => WebSocketManager.ProcessMessages(this);

    private void OnSpectatorEmoteMessage(SpectatorEmoteMessage message)
    {
        // Emotes from another match are dropped.
        if (message.matchId == Data.Instance.matchId && !IsMuted)
            ShowEmote(message.emoteType);
    }

    private void UpdateMuteSpectatorsUI() => view.muteButton.Symbol = IsMuted ? "SoundOff" : "Sound";
}
