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

    /// <summary>The balloon that points at a territory.</summary>
    protected MapBalloonHelpViewController mapBalloonHelpViewController => gameViewController.mapBalloonHelpViewController;

    /// <summary>The balloon that points at a panel.</summary>
    protected UIBalloonHelpViewController uiBalloonHelpViewController => UIBalloonHelpViewController.Instance;

    protected Player LocalPlayer => gameViewController.Game.GetLocalPlayer()!;

    /// <summary>Whether the deck stays open while the tool is active, so that the player can use a card instead.</summary>
    public virtual bool LeavesRoomForCards => false;

    /// <summary>Is called when the plan has changed while the tool is active.</summary>
    public virtual void UpdateUserInterface() { }

    /// <param name="nation">Null if the tap hit no territory.</param>
    public virtual void OnTap(Nation? nation) { }

    public virtual void OnLongPress(Nation? nation) { }

    /// <summary>Whether the player may leave the tool now.</summary>
    public virtual bool CanCancel() => true;

    /// <summary>Undoes the player's last choice with this tool. False if there is none.</summary>
    public virtual bool StepBack() => false;

    /// <summary>Whether the turn may end while the tool is active.</summary>
    public virtual bool AllowEndTurn() => true;

    /// <summary>Activates the tool to change an action that is already planned.</summary>
    public virtual void Edit(PlayerAction action) => gameViewController.Tools.Activate(this);

    /// <summary>Is called when the tool is disabled: ends its step, and removes what it shows on the map and in panels.</summary>
    protected virtual void PutAway() { }

    // When the whole table is thrown away, there is nothing to remove: the panels go as well, and the map is set anew.
    protected sealed override void OnDisable()
    {
        if (SceneObject.ActiveInHierarchy)
            PutAway();
    }

    /// <summary>Confirms with an animation and a sound that a territory was picked.</summary>
    protected virtual void Acknowledge(Nation nation)
    {
        ViewOf(nation).PulseTroopLabel();
        SoundController.Instance.PlayClip(SFX.SELECT_NATION_TAP);
    }

    /// <summary>Plays the sound of an error and says why a territory can't be picked, if there is a text for it.</summary>
    protected void Refuse(ToolSelectionError error) => Refuse(error.GetLocKey());

    protected void Refuse(LocKey? reason)
    {
        Say(reason);
        SoundController.Instance.PlayClip(SFX.ERROR);
    }

    protected void Say(LocKey? reason)
    {
        if (reason is { } text)
            gameViewController.gameToastViewController.Show(text, REFUSAL_SECONDS);
    }

    /// <summary>Marks a territory as chosen until <see cref="Deselect"/> is called.</summary>
    protected void Select(Nation nation, TerritoryMarkType mark = TerritoryMarkType.SELECTED)
    {
        ViewOf(nation).EnlargeTroopLabel();
        ViewOf(nation).Mark = mark;
    }

    protected void Deselect(Nation nation)
    {
        ViewOf(nation).ShrinkTroopLabel();
        ViewOf(nation).Mark = TerritoryMarkType.NONE;
    }

    protected NationViewController ViewOf(Nation nation) => gameViewController.mapViewController.GetNationViewController(nation.NationId)!;

    protected string NameOf(Nation nation) => Localization.Prepare(gameViewController.mapViewController.GetNationName(nation.NationId));

    /// <summary>Moves the camera so that the open wheel doesn't cover these territories.</summary>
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

    /// <summary>Darkens the territories that can't be picked next, if the player has switched that on.</summary>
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
