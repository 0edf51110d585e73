/*
 * Connects the chat panel to the match: it sends the local player's emotes and shows those that
 * arrive. A tap goes through SelectEmote, which checks the mute setting and the spam filter, sends
 * the emote, shows it at once and closes the panel. Incoming messages are fetched in Update, pass
 * IsHeard and end in ShowEmote or ShowPingAlert. The mute settings are kept in PersistentData, so
 * the switches are redrawn from there and not from a field.
 */
namespace EmberAndOath.Client;

/// <summary>Sends emotes and phrases, and shows those of all players beside their portraits. Also shows pings on the map.</summary>
public sealed class InGameChatViewController() : UIViewController<InGameChatView>(InGameChatLayout.Build), IMessageConsumer, INavigatable
{
    public static readonly EmoteType[] phraseList =
        [EmoteType.TEXT_STOP_ATTACKING_ME, EmoteType.TEXT_HURRY_UP, EmoteType.TEXT_WELL_PLAYED, EmoteType.TEXT_THANKS];

    /// <summary>In front of the panels that a round shows, so that they don't cover the emotes while the player chooses one.</summary>
    public const int SORTING_ORDER = CardPanel.SORTING_ORDER + 1;

    private const float PING_SECONDS = 3, MUTED_SECONDS = 1.5f;

    public required GameViewController gameViewController;

    private readonly SpamFilter spamFilter = CreateSpamFilter();

    /// <summary>Whether this kind of match has emotes.</summary>
    public static bool IsOffered => Data.Instance.gameContext is GameContext.ONLINE or GameContext.FIXED;

    public static bool IsMuted => PersistentData.GetBool(Variables.CHAT_MUTED, false);

    /// <summary>
    /// Each call makes a filter with its own count, so events registered with one don't use up the
    /// limit of another.
    /// </summary>
    public static SpamFilter CreateSpamFilter() => new(shortLimitSeconds: 0.5f, longLimitSeconds: 4, longLimitMaxMessageCount: 3);

    /// <summary>Says why nothing is sent.</summary>
    public static void ShowMutedHint(Widget muteButton, TooltipSide side) =>
        UIBalloonHelpViewController.Instance.ShowHint(Localization.Say(LocKey.CHAT_MUTED), muteButton, side, MUTED_SECONDS, maxWidth: 0);

    public override void Open()
    {
        base.Open();
        // Takes part in back navigation only while the panel is open; HandleNavigationBack then
        // closes it.
        UIFocusController.Instance.PushWhile(WhileOpen, this);
        // The settings and the microphone can change while the panel is closed, so both are read
        // again at each opening.
        UpdateMuteUI();
        UpdateMuteVoiceUI();
    }

    public void HandleNavigationBack() => Close();

    public void ButtonClick_OpenChat()
    {
        if (IsOffered)
            Open();
    }

    public void ButtonClick_Phrase(int phraseIndex) => SelectEmote(phraseList[phraseIndex]);

    public void ButtonClick_Mute() => Toggle(Variables.CHAT_MUTED);

    public void ButtonClick_MuteSpectators() => Toggle(Variables.SPECTATOR_CHAT_MUTED);

    public void ButtonClick_MuteVoice()
    {
        // Without input devices there is nothing to mute, and only the button is refreshed.
        if (VoiceChatManager.Instance.AudioInputDevices is { } microphone)
            microphone.Muted = !microphone.Muted;
        UpdateMuteVoiceUI();
    }

    public void SelectEmote(EmoteType emoteType)
    {
        // Checked before the filter, so that a tap while muted doesn't count as a sent message. If
        // the filter refuses, nothing is sent and the panel stays open.
        if (IsMuted)
        {
            ShowMutedHint(view.muteButton, TooltipSide.BOTTOM);
        }
        else if (spamFilter.RegisterEvent())
        {
            PlayerMatchModule.Emote(Data.Instance.matchId, InformationController.LocalUserId, emoteType);
            // Shown right away, without waiting for an answer from the server.
            ShowEmote(emoteType, InformationController.LocalUserId);
            Close();
        }
    }

    /// <summary>Shows an emote even while the chat is muted. Received ones are filtered before.</summary>
    public void ShowEmote(EmoteType emoteType, long fromUserId) =>
        gameViewController.headerPlayerListViewController.GetPlayerView(fromUserId)?.ShowEmote(emoteType);

    public void ShowPingAlert(long userId, PingAlertType alertType, int nationId)
    {
        // The ids come from a message, so a ping is dropped if there is no game yet or if it has
        // no such player or nation. The lookup of the territory below relies on this check.
        if (gameViewController.Game?.GetPlayerWithId(userId) is not { } player || gameViewController.Game.Map.FindNation(nationId) is null)
            return;

        NationViewController territory = gameViewController.mapViewController.GetNationViewController(nationId)!;
        gameViewController.cameraController.mapBalloonPingHelpViewController!
            .Display(Localization.Say(alertType.GetNameKey()), territory, player, PING_SECONDS, maxWidth: 0);
    }

    /// <summary>
    /// Has to name the same kinds of message that HandleMessage deals with.
    /// </summary>
    public bool CanHandleMessage(GameMessageType type) => type is GameMessageType.PING_ALERT or GameMessageType.EMOTE;

    public void HandleMessage(Message message)
    {
        if (InformationController.SignedInUser is null)
            return;

        if (message is EmoteMessage emote)
            OnEmoteMessage(emote);
        else if (message is PingAlertMessage ping)
            OnPingAlertMessage(ping);
    }

    protected override void Connect()
    {
        // Must come before the next line, which subscribes only to the items that are active by
        // then. Without a signed-in user the deck is empty and just the phrases remain.
        view.ShowEmotes(InformationController.SignedInUser?.userEmote.emoteDeck ?? []);
        view.emotePool.GetActiveItems().ForEach(item => item.OnSelectEmote += SelectEmote);
        // Each pass has its own index, so each button keeps the number of its phrase.
        foreach ((int index, EmberButton button) in view.phraseButtons.Index())
            button.onClick += () => ButtonClick_Phrase(index);
        view.muteButton.onClick += ButtonClick_Mute;
        view.muteSpectatorsButton.onClick += ButtonClick_MuteSpectators;
        view.muteVoiceButtonGo.onClick += ButtonClick_MuteVoice;
        view.closeButton.onClick += Close;
        view.closeArea.onClick += Close;
    }

    protected override void Update() => WebSocketManager.ProcessMessages(this);

    /// <summary>
    /// Drops what belongs to another match, and everything while the chat is muted. This covers
    /// pings as well as emotes.
    /// </summary>
    private static bool IsHeard(long matchId) => matchId == Data.Instance.matchId && !IsMuted;

    private void OnEmoteMessage(EmoteMessage message)
    {
        if (IsHeard(message.matchId))
            ShowEmote(message.emoteType, message.userId);
    }

    private void OnPingAlertMessage(PingAlertMessage message)
    {
        if (IsHeard(message.matchId))
            ShowPingAlert(message.userId, message.alertType, message.nationId);
    }

    private void Toggle(string key)
    {
        // A setting that was never stored counts as not muted, so the first tap mutes.
        PersistentData.SetBool(key, !PersistentData.GetBool(key, false));
        PersistentData.Save();
        UpdateMuteUI();
    }

    private void UpdateMuteVoiceUI()
    {
        // HasInstance is asked first, so that Instance isn't touched when there is no voice chat.
        // The button is hidden unless the player is logged in there.
        view.muteVoiceButtonGo.Active = VoiceChatManager.HasInstance && VoiceChatManager.Instance.IsLoggedIn;
        // Relies on the input devices being present once the player is logged in.
        if (view.muteVoiceButtonGo.Active)
            view.muteVoiceButtonGo.Kind = VoiceChatManager.Instance.AudioInputDevices!.Muted ? ButtonKind.WAX : ButtonKind.IRON;
    }

    private void UpdateMuteUI()
    {
        InGameChatView.ShowMuted(view.muteButton, IsMuted);
        InGameChatView.ShowMuted(view.muteSpectatorsButton, PersistentData.GetBool(Variables.SPECTATOR_CHAT_MUTED, false));
    }
}
