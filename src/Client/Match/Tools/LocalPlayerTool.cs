using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Turns the player's taps on the map into planned moves. The match enables one tool at a time: enabling begins its first
/// step, disabling ends whatever it was doing.
/// </summary>
public abstract class LocalPlayerTool : Component, IMapTool
{
    /// <summary>How dark territories get that the tool can't pick.</summary>
    public const float UNSELECTABLE_SHADOW = 0.55f;

    private const float REFUSAL_SECONDS = 1.5f;

    protected LocalPlayerTool() => enabled = false;

    public required GameViewController gameViewController;

    /// <summary>Points at a territory.</summary>
    protected MapBalloonHelpViewController mapBalloonHelpViewController => gameViewController.mapBalloonHelpViewController;

    /// <summary>Points at a panel.</summary>
    protected UIBalloonHelpViewController uiBalloonHelpViewController => UIBalloonHelpViewController.Instance;

    /// <summary>Who plans with it.</summary>
    protected Player LocalPlayer => gameViewController.Game.GetLocalPlayer()!;

    /// <summary>The player's cards lie open meanwhile, and he can turn to one of them.</summary>
    public virtual bool LeavesRoomForCards => false;

    /// <summary>The plan has changed while the tool is in use.</summary>
    public virtual void UpdateUserInterface() { }

    /// <param name="nation">None for a tap beside all land.</param>
    public virtual void OnTap(Nation? nation) { }

    public virtual void OnLongPress(Nation? nation) { }

    /// <summary>Whether the player may leave the tool now.</summary>
    public virtual bool CanCancel() => true;

    /// <summary>Takes back the last thing that the player has picked with it. False if there is nothing.</summary>
    public virtual bool StepBack() => false;

    /// <summary>Whether the turn may end while the tool is in hand.</summary>
    public virtual bool AllowEndTurn() => true;

    /// <summary>Takes up an action that is planned already, to change it.</summary>
    public virtual void Edit(PlayerAction action) => gameViewController.ActivatePlayerTool(this);

    /// <summary>Ends whatever it was doing.</summary>
    protected virtual void PutAway() { }

    // A match that is taken down takes its map and panels along.
    protected sealed override void OnDisable()
    {
        if (SceneObject.ActiveInHierarchy)
            PutAway();
    }

    /// <summary>Shows and lets hear that a territory was picked.</summary>
    protected virtual void Acknowledge(Nation nation)
    {
        ViewOf(nation).PulseTroopLabel();
        SoundController.Instance.PlayClip(SFX.SELECT_NATION_TAP);
    }

    /// <summary>Says why a territory can't be picked, as far as there is something to say.</summary>
    protected void Refuse(ToolSelectionError error) => Refuse(error.GetLocKey());

    protected void Refuse(LocKey? reason)
    {
        Say(reason);
        SoundController.Instance.PlayClip(SFX.ERROR);
    }

    protected void Say(LocKey? reason)
    {
        if (reason is { } words)
            gameViewController.gameToastViewController.Show(words, REFUSAL_SECONDS);
    }

    protected NationViewController ViewOf(Nation nation) => gameViewController.mapViewController.GetNationViewController(nation.NationId)!;

    protected string NameOf(Nation nation) => Localization.Prepare(gameViewController.mapViewController.GetNationName(nation.NationId));

    /// <summary>The wheel that has opened must not cover what it is about.</summary>
    protected void KeepInSight(params ReadOnlySpan<Nation> nations)
    {
        if (!SettingsController.SelectionAutofocus)
            return;

        Vector3 lowest = ViewOf(nations[0]).GetTroopPosition();
        foreach (Nation nation in nations[1..])
        {
            Vector3 place = ViewOf(nation).GetTroopPosition();
            lowest = place.Y < lowest.Y ? place : lowest;
        }

        gameViewController.cameraController.RiseAboveWheel(lowest);
    }

    /// <summary>Darkens what can't be picked next, for players who want that.</summary>
    protected void LightSelectable(Predicate<Nation> isSelectable)
    {
        if (!SettingsController.DarkUnselectableTerritories)
            return;

        foreach (NationViewController? view in gameViewController.mapViewController.nationViewControllers)
        {
            if (view?.Nation is not { } nation)
                continue;
            if (isSelectable(nation))
                view.AnimateToLit();
            else
                view.AnimateToShadowed(UNSELECTABLE_SHADOW);
        }
    }
}
