using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plays a card that sends a plane. If the defender has a flak tower that is ready, it fires and may shoot the plane down.</summary>
public abstract class AirStrikeViewController<TAction> : CardActionViewController<TAction> where TAction : TerritoryCardAction
{
    protected const float FALL_SECONDS = 1;

    private const float APPROACH_SECONDS = 0.3f, AIM_SECONDS = 0.3f, BOMB_SIZE = 140, FLAK_SECONDS = 1, COUNTER_CARD_SECONDS = 2, BANNER_SECONDS = 3;

    private static readonly SoundClip planeLoopAudioClip = ActionStage.Sound("PLANE_LOOP");
    private static readonly SoundClip flakMissAudioClip = ActionStage.Sound("FLAK_MISS"), flakHitAudioClip = ActionStage.Sound("FLAK_HIT");
    private static readonly SoundClip bombDropAudioClip = ActionStage.Sound("BOMB_DROP");

    private Flak? flak;
    private TurnEventViewController? banner;

    protected Nation Target => Move.GetTarget(Game);

    protected Aircraft Plane { get; private set; } = null!;

    /// <summary>Null for the plane of the player's skin, which has its own sound.</summary>
    protected virtual string? PlanePicture => null;

    /// <summary>Known once the action is applied.</summary>
    protected abstract bool IsShotDown { get; }

    /// <summary>Known once the action is applied.</summary>
    protected virtual bool MeetsFlak => true;

    /// <summary>Players see the planes of their own team even where they fly into fog.</summary>
    protected bool IsOfLocalTeam => Player.SameTeam(Actor, Game.GetLocalPlayer());

    protected sealed override IEnumerator _Show()
    {
        // Found before the action is applied, because a tower that hits can't be used for some rounds.
        bool isFriendly = Player.SameTeam(Target.Owner, Actor);
        Card? flakCard = isFriendly ? null : Target.Owner?.Cards.Find(card => card is { Type: CardType.FLAK_TOWER, Cooldown: 0 });
        Stage.Mark(Target, isFriendly ? TerritoryMarkType.SELECTED : TerritoryMarkType.TARGET);
        Prepare();
        ExecuteAction(Game);
        Plane = Stage.Add(new Aircraft { Owner = Actor, Picture = PlanePicture }, Stage.PlaceOf(Target));
        if (PlanePicture is null)
            SoundController.Instance.PlayClip(Actor.SkinType.GetPlaneSound());
        else
            Plane.Hum(ActionStage.Play(planeLoopAudioClip));
        yield return Wait.Seconds(APPROACH_SECONDS);

        if (flakCard != null && MeetsFlak)
        {
            flak = Stage.Add(new Flak { Aim = Plane.Crossing }, Stage.PlaceOf(Target));
            ActionStage.Play(IsShotDown ? flakHitAudioClip : flakMissAudioClip);
        }

        yield return IsShotDown ? _AnimateShotDown(flakCard) : _Strike();
    }

    /// <summary>Called before the action is applied, to keep what is needed of the match's old state.</summary>
    protected abstract void Prepare();

    /// <summary>Shows the strike, starting when the flak tower can reach the plane.</summary>
    protected abstract IEnumerator _Strike();

    /// <summary>Drops a single bomb on the target and shows its damage.</summary>
    /// <param name="burst">Shows the explosion, with its sound.</param>
    private protected IEnumerator _Bomb(string picture, Impact impact, Action burst)
    {
        yield return Wait.Seconds(AIM_SECONDS);
        yield return _Drop(picture, BOMB_SIZE);
        Stage.Shake();
        burst();
        impact.ShowDamage();
        yield return impact.ShowLosses(impact.Outcome?.damage);
    }

    /// <summary>Drops a bomb and waits until it hits the ground.</summary>
    protected IEnumerator _Drop(string picture, float size)
    {
        ActionStage.Play(bombDropAudioClip);
        Stage.Add(new Missile
        {
            Owner = Actor, Picture = picture, Size = size, Target = Stage.PlaceOf(Target), Seconds = FALL_SECONDS, Height = 60,
            Pace = Missile.FALLING,
        }, Plane.Position);
        yield return Wait.Seconds(FALL_SECONDS);
        CeaseFire();
    }

    protected void CeaseFire() => flak?.Stop();

    protected override void OnDestroy()
    {
        if (banner != null)
            banner.Close();
    }

    private IEnumerator _AnimateShotDown(Card? flakCard)
    {
        yield return Wait.Seconds(FLAK_SECONDS);
        Stage.Leave(new Explosion { Strength = 0.8f }, Plane.Position);
        Plane.Explode();
        CeaseFire();
        if (gameViewController != null)
        {
            if (flakCard != null)
                gameViewController.cardThrows.ThrowCounterCard(flakCard.Type, flakCard.Level, ThrowsRightOf(Target));
            yield return Wait.Seconds(COUNTER_CARD_SECONDS);
            banner = gameViewController.turnEventViewController;
            banner.Open(Localization.Say(LocKey.DESTROYED_BY_FLAK_TOWER, CardType.FLAK_TOWER.GetCooldown(0)), CardType.FLAK_TOWER,
                Target.Owner);
            yield return Wait.Seconds(BANNER_SECONDS);
            banner.Close();
            banner = null;
        }

        EventsManager.Instance.OnPlaneDestroyedByFlak.Invoke(Game, Action, Target);
    }
}
