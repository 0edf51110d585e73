/*
 * Plays a plane's crash from one territory into another. The preview only draws the way, while
 * _Show applies the action at the start and then holds back the new troop numbers until the plane
 * has arrived. The impact carries the target's old state through the whole routine.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A pilot starts from a territory and crashes into another one.</summary>
public sealed class KamikazeActionViewController : CardActionViewController<KamikazeAction>
{
    private const float FLIGHT_SECONDS = 1;

    private static readonly SoundClip kamikazeAudioClip = ActionStage.Sound("KAMIKAZE");
    private static readonly SoundClip explosionAudioClip = ActionStage.Sound("BOMB_EXPLOSION");

    private Nation From => Move.GetFromNation(Game);

    private Nation To => Move.GetToNation(Game);

    protected override IEnumerator _AnimatePreview()
    {
        UpdateIcons([To]);
        yield return Stage.ShowWay(From, To, offensive: true);
    }

    protected override IEnumerator _Show()
    {
        // Created before ExecuteAction, because it remembers the defender and who owned the
        // continent.
        var impact = new Impact(Stage, To, Actor);
        ExecuteAction(Game);
        impact.Outcome = Move.Outcome;
        Stage.Light(From, To);
        Stage.Mark(To, TerritoryMarkType.TARGET);
        Stage.ShowWay(From, To, offensive: true);
        Stage.Add(new WarFlag { Owner = Actor }, Stage.PlaceOf(From));
        Stage.Add(new Missile { Owner = Actor, Picture = "Fighter", Size = 240, Target = impact.Place, Seconds = FLIGHT_SECONDS, Height = 400 },
            Stage.PlaceOf(From));
        ActionStage.Play(kamikazeAudioClip);
        // The same constant as the missile's flight time, so the explosion comes when the plane
        // arrives.
        yield return Wait.Seconds(FLIGHT_SECONDS);

        impact.Explode(explosionAudioClip);
        Stage.Shake(magnitude: 2, roughness: 2, fadeOut: 1);
        impact.ShowDamage();
        Stage.ShowTroops(From);
        // Shows the damage dealt instead of the actual losses; if the outcome is null, the number
        // is 0.
        yield return impact.ShowLosses(Move.damage!.damage);
        Stage.HideWay();
        impact.Settle();
    }
}
