namespace EmberAndOath.Client;

/// <summary>
/// What a tap on a portrait does: the player's own opens the emotes, another one a menu to point out a territory to a teammate or to
/// mute his voice.
/// </summary>
public sealed partial class HeaderPlayerView
{
    private readonly SpamFilter spamFilter = InGameChatViewController.CreateSpamFilter();

    private readonly RoundButton chatImage = new()
    {
        Symbol = "Smile", Radius = 44, Touchable = false, Place = Place.At(Spot.BOTTOM_RIGHT, 0, -8),
    };

    private readonly VoiceMarks voiceMarks = new() { Place = Place.At(Spot.TOP_RIGHT, 20, 0, 84, 84) };
    private GameViewController gameViewController = null!;

    public void ButtonClick_ChatOrMenu()
    {
        if (gameViewController.Game is not { } game)
            return;

        if (game.IsPlayerLocal(Player))
            gameViewController.inGameChatViewController.ButtonClick_OpenChat();
        else
            ShowMenu();
    }

    public void ShowMenu()
    {
        List<TooltipOption> options = [];
        if (Data.Instance.gameContext == GameContext.ONLINE && gameViewController.Game.GetLocalPlayer() is { } local
            && gameViewController.CanMakeActions(local) && local.TeamId == Player!.TeamId)
        {
            options.AddRange(((PingAlertType[])[PingAlertType.ATTACK, PingAlertType.DEFEND, PingAlertType.TRANSFER])
                .Select(alert => new TooltipOption(alert.GetNameKey(), PingTool.SymbolOf(alert), () => PingAlert(alert))));
        }

        if (voiceMarks.Participant is { LocalMute: var isMuted } speaker)
            options.Add(new(isMuted ? LocKey.UNMUTE : LocKey.MUTE, isMuted ? "Sound" : "SoundOff", () => speaker.LocalMute = !isMuted));
        if (options.Count == 0)
            return;

        var node = new TooltipNode
        {
            transform = piece.Rect, side = isVertical ? TooltipSide.LEFT : TooltipSide.BOTTOM, options = [.. options],
        };
        TooltipViewController.Instance.Open([node], showBackground: false, interceptsTouch: true, autoCloseAfterSeconds: 0);
    }

    /// <summary>Lets the player choose a territory to point out, unless the round has begun to play while the menu was open.</summary>
    public void PingAlert(PingAlertType alertType)
    {
        if (InGameChatViewController.IsMuted)
        {
            AlertViewController.Instance.Tell(LocKey.CHAT_MUTED);
        }
        else if (gameViewController.CanMakeActions(gameViewController.Game.GetLocalPlayer()!) && spamFilter.RegisterEvent())
        {
            var tool = (PingTool)gameViewController.GetPlayerTool(PlayerTools.PING_TOOL)!;
            gameViewController.Tools.Activate(tool);
            tool.SetAction(alertType, InformationController.LocalUserId);
        }
    }
}
