/*
 * Introduces the player before the first round, then lets his avatar fly to his entry in the
 * header list. Show fills the widgets that StartMatchLayout has assigned and starts the Play
 * routine, which waits, moves the icon, runs the closing animation and switches the panel off.
 * IsOpen is true from Show until the routine ends or the panel is disabled.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows the player, before the first round, who he is in this match and how many troops he begins with.</summary>
public sealed class StartMatchAnimation : View, IStartPanel
{
    private const float READING_SECONDS = 3, FLIGHT_SECONDS = 0.5f, PAUSE = 0.25f;

    public AvatarHexagon avatarView = null!;
    public Caption usernameLabel = null!, reinforcementsLabel = null!;
    public FlyingIcon flyingIcon = null!;

    public required HeaderPlayerListViewController HeaderPlayerListViewController { get; init; }

    public bool IsOpen { get; private set; }

    public static StartMatchAnimation Build(SceneObject parent, HeaderPlayerListViewController header)
    {
        var view = new StartMatchAnimation { HeaderPlayerListViewController = header };
        parent.AddChild(StartMatchLayout.Build(view));
        return view;
    }

    public void Show(Player player)
    {
        IsOpen = true;
        avatarView.Show(player);
        usernameLabel.Text = player.LabelName;
        reinforcementsLabel.Text = Localization.Say(
            LocKey.X_INITIAL_REINFORCEMENTS, player.game.gameSettings.initialReinforcementCount);
        // An earlier flight leaves the icon at the header entry, so it goes back to its start
        // before the panel appears.
        flyingIcon.ResetToStart();
        Show();
        SoundController.Instance.PlayClip(SFX.ROUND_START);
        StartRoutine(Play(player));
    }

    /// <summary>
    /// Switching the object off leads to OnDisable, which clears IsOpen.
    /// </summary>
    public void Dismiss() => SceneObject.Active = false;

    // The match waits while the panel is open, so it must not count as open when it was switched off early.
    protected override void OnDisable() => IsOpen = false;

    private IEnumerator Play(Player player)
    {
        yield return Wait.Seconds(READING_SECONDS);
        HeaderPlayerView? entry = HeaderPlayerListViewController.GetPlayerView(player.UserId);
        // Without an entry in the header there is nowhere to fly to, and the panel closes right
        // after the 3 seconds of reading.
        if (entry != null)
        {
            bool isFlying = true;
            // The callback clears the local flag on arrival, so the entry pulses only when the
            // icon has reached it.
            flyingIcon.Animate(entry.Middle, new Vector3(0.5f), FLIGHT_SECONDS, () => isFlying = false);
            yield return Wait.While(() => isFlying);
            entry.Pulse();
        }

        animController.PlayAnimation(AnimConstants.CloseKey, null, animationFromCurrentState: true, disableOnFinish: false);
        yield return Wait.While(() => animController.IsPlaying);
        yield return Wait.Seconds(PAUSE);
        IsOpen = false;
        SceneObject.Active = false;
    }
}
