using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A card that comes by plane. The defender's flak tower fires at it if it is ready, and may bring it down.</summary>
public abstract class AirStrikeViewController<TAction> : CardActionViewController<TAction> where TAction : TerritoryCardAction
{
    protected const float FALL_SECONDS = 1;

    private const float APPROACH_SECONDS = 0.3f, FLAK_SECONDS = 1, COUNTER_CARD_SECONDS = 2, BANNER_SECONDS = 3;

    private static readonly SoundClip planeLoopAudioClip = ActionStage.Sound("PLANE_LOOP");
    private static readonly SoundClip flakMissAudioClip = ActionStage.Sound("FLAK_MISS"), flakHitAudioClip = ActionStage.Sound("FLAK_HIT");
    private static readonly SoundClip bombDropAudioClip = ActionStage.Sound("BOMB_DROP");

    private Flak? flak;
    private TurnEventViewController? banner;

    protected Nation Target => Move.GetTarget(Game);

    protected Aircraft Plane { get; private set; } = null!;

    /// <summary>None for the plane of the player's skin, with its own sound.</summary>
    protected virtual string? PlanePicture => null;

    /// <summary>Known once the action is applied.</summary>
    protected abstract bool IsShotDown { get; }

    /// <summary>Known once the action is applied.</summary>
    protected virtual bool MeetsFlak => true;

    /// <summary>A player always sees what his own team sends, also into the fog.</summary>
    protected bool IsOfLocalTeam => Player.SameTeam(Actor, Game.GetLocalPlayer());

    protected sealed override IEnumerator _Show()
    {
        // Looked up first: a tower that hits has to rest afterwards.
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

    /// <summary>Notes what is needed of the match as it was, and sets the scene.</summary>
    protected abstract void Prepare();

    /// <summary>From the moment at which the plane is within reach of the flak.</summary>
    protected abstract IEnumerator _Strike();

    /// <summary>Until the bomb is on the ground.</summary>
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
                gameViewController.ThrowCounterCard(flakCard.Type, flakCard.Level, ThrowsRightOf(Target));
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
