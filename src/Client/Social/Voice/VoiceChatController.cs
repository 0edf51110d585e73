/*
 * Lets a player join and leave his team's voice channel during a match, with one button for each
 * and a spinner between. The buttons start and stop the call through ChatViewController and
 * VoiceChatManager, and the manager's signals bring every change back to UpdateUI. Since the
 * manager also carries calls with friends, joinMatchChannel remembers whether the current attempt
 * was started here.
 */
namespace EmberAndOath.Client;

/// <summary>The buttons that join and leave the team's voice channel in a match. Hidden until <see cref="ShowChatUI"/>.</summary>
public sealed class VoiceChatController : Widget
{
    public readonly ToolButton loginButtonGo = BuildButton(isLit: false), logoutButtonGo = BuildButton(isLit: true);

    private readonly BusyFlames spinnerGo = new() { Place = Place.At(Spot.CENTRE) };
    /// <summary>
    /// Set by the login button, and cleared by logging out or by any signal that leads to OnEnded.
    /// </summary>
    private bool joinMatchChannel;

    public VoiceChatController()
    {
        Children = [loginButtonGo, logoutButtonGo, spinnerGo];
        Width = loginButtonGo.Width;
        Height = loginButtonGo.Height;
        Active = false;
        loginButtonGo.onClick += ButtonClick_Login;
        logoutButtonGo.onClick += ButtonClick_Logout;
    }

    public required GameViewController gameViewController { get; init; }

    private static VoiceChatManager Voice => VoiceChatManager.Instance;
    /// <summary>
    /// Tells by the channel's name whether it belongs to a match. Without a channel the comparison
    /// gives null, and so false.
    /// </summary>
    private static bool IsMatchChannel => Voice.ChannelId?.StartsWith(VoiceChatMatchInfo.PREFIX, StringComparison.Ordinal) == true;

    public void ShowChatUI()
    {
        Active = true;
        WhileAlive.Listen(Voice.OnLoginSuccess, UpdateUI);
        WhileAlive.Listen(Voice.OnJoinChannelSuccess, UpdateUI);
        WhileAlive.Listen(Voice.OnLoginError, OnEnded);
        WhileAlive.Listen(Voice.OnLogout, OnEnded);
        WhileAlive.Listen(Voice.OnJoinChannelError, OnEnded);
        WhileAlive.Listen(Voice.OnLeaveChannel, OnEnded);
        WhileAlive.Listen(Voice.OnAttemptDropped, OnEnded);
        // When this widget goes, a match channel is left with it. A call with a friend or the clan
        // goes on.
        WhileAlive.AtEnd(LeaveMatchChannel);
        UpdateUI();
    }

    public void ButtonClick_Login()
    {
        // Set before the call starts, because signals may already arrive during the next line and
        // UpdateUI reads it.
        joinMatchChannel = true;
        ChatViewController.Instance.StartVoiceChatWithMatchParticipants(Data.Instance.matchId, gameViewController.Game.GetLocalPlayer()!.TeamId);

        // If an earlier channel was lost, it is only left now, and OnEnded has taken that for the end of this attempt.
        if (Voice.IsBusy)
            joinMatchChannel = true;
        UpdateUI();
    }

    public void ButtonClick_Logout()
    {
        joinMatchChannel = false;
        LeaveMatchChannel();
    }

    private static ToolButton BuildButton(bool isLit) =>
        new() { IsSquare = !SettingsController.NewInGameUI, Symbol = "Microphone", IsSelected = isLit, Place = Place.At(Spot.CENTRE) };

    private static void LeaveMatchChannel()
    {
        // Voice must not be touched when the manager is already gone, as can happen while
        // everything is being torn down.
        if (VoiceChatManager.HasInstance && IsMatchChannel)
            Voice.LeaveChannel();
    }

    private void OnEnded()
    {
        joinMatchChannel = false;
        UpdateUI();
    }

    private void UpdateUI()
    {
        // For example, during a call with a friend isInUse is true but isOurs is false: the login
        // button shows, can't be pressed, and there is no spinner. While the team's channel
        // connects, only the spinner shows.
        bool isInUse = Voice.IsBusy || Voice.IsConnectedToChannel, isOurs = isInUse && joinMatchChannel;
        loginButtonGo.Active = !isOurs;
        loginButtonGo.Interactable = !isInUse;
        logoutButtonGo.Active = isOurs && Voice.IsConnectedToChannel;
        spinnerGo.Active = isOurs && !Voice.IsConnectedToChannel;
    }
}
