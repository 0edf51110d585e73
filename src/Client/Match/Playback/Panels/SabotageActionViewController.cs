/*
 * Plays a sabotage card: a panel with a detonator opens, its handle goes down, and explosions
 * follow on the victim's land. The action is applied after the last explosion, and then the panel
 * closes.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows a detonator, and then explosions on the victim's territories.</summary>
public sealed class SabotageActionViewController : PanelViewController<SabotageAction>
{
    /// <summary>Not counting the first one.</summary>
    public const int MAX_EXPLOSIONS = 10;

    private const float READING_SECONDS = 0.75f, FUSE_SECONDS = 0.2f, BETWEEN_EXPLOSIONS = 0.15f, PAUSE = 0.3f;

    private static readonly SoundClip explosionAudioClip = ActionStage.Sound("DAMAGE");

    private Player Victim => Move.GetTarget(Game)!;

    private List<Nation> VictimsLand => Game.Map.GetNations(Victim.NationsOwnedIds);

    protected override IEnumerator _AnimatePreview()
    {
        UpdateIcons(VictimsLand);
        yield break;
    }

    protected override IEnumerator _Show()
    {
        yield return null;
        // A share of 0.25 becomes 25. Rounding comes before the cast, which would cut 28.99 down
        // to 28.
        int percentage = (int)MathF.Round(Card.Read(Card.SABOTAGE_PERCENTAGE) * 100);
        var detonator = new Detonator();
        Open(Localization.Prepare("−" + Localization.Fill(LocKey.REINFORCEMENTS_PERCENTAGE, percentage)), Victim, detonator);
        detonator.Reset();
        yield return Wait.Seconds(READING_SECONDS);
        detonator.Activate();
        yield return Wait.Seconds(FUSE_SECONDS);

        // Hidden territories are left out, so that explosions don't reveal them. At most 11 are
        // shown, which takes 11 × 0.15 = 1.65 seconds; with none visible the action follows
        // directly.
        foreach (Nation nation in VictimsLand.Where(nation => nation.IsVisible(null)).Take(1 + MAX_EXPLOSIONS))
        {
            Stage.Leave(new Explosion { Strength = 0.7f }, Stage.PlaceOf(nation));
            ActionStage.Play(explosionAudioClip);
            yield return Wait.Seconds(BETWEEN_EXPLOSIONS);
        }

        ExecuteAction(Game);
        yield return Wait.Seconds(PAUSE);
        yield return Close();
    }
}
