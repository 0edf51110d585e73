namespace EmberAndOath.Client;

/// <summary>
/// The player's gesture to send troops: he drags over his own territories, which become senders with an arrow to the finger. When he
/// lifts the finger on a territory, all senders send their troops there. Dragging back to a sender removes it.
/// </summary>
public sealed class CasualGesture(CasualGame game, Func<CasualArrow> arrowPrefab)
{
    private readonly Dictionary<CasualTerritory, CasualArrow> sourceTerritories = [];
    private CasualTerritory? targetTerritory;

    /// <summary>Whether the player has sent troops in this game.</summary>
    public bool HasSent { get; private set; }

    public void PointerDownOrDrag(CasualInputData data)
    {
        CasualTerritory? pointedAt = data.territoryCenter ? data.territory : null;
        if (pointedAt != targetTerritory)
        {
            if (IsOwn(targetTerritory))
                AddSender(targetTerritory!);
            if (pointedAt is not null)
                RemoveSender(pointedAt);
            Aim(IsOwn(pointedAt) || sourceTerritories.Count > 0 ? pointedAt : null);
        }

        foreach ((CasualTerritory sender, CasualArrow arrow) in sourceTerritories)
            arrow.ShowFilledArrow(sender.GetCenterPosition(), data.position, -game.MapTransform.Forward, sender.Owner);
    }

    /// <summary>To be called when the finger is lifted. Returns whether it was on a target.</summary>
    public bool Complete()
    {
        DropLostSenders();
        CasualTerritory? target = targetTerritory;
        if (target is not null && sourceTerritories.Count > 0)
        {
            foreach (CasualTerritory sender in sourceTerritories.Keys)
                sender.SendTo(target);
            HasSent = true;
            SoundController.Instance?.PlayClip(SFX.MOVE_TROOP);
        }

        Cancel();
        return target is not null;
    }

    public void Cancel()
    {
        Aim(null);
        foreach (CasualTerritory sender in sourceTerritories.Keys)
            RemoveSender(sender);
    }

    /// <summary>Removes the senders that were conquered since the gesture began.</summary>
    public void DropLostSenders()
    {
        foreach (CasualTerritory sender in sourceTerritories.Keys)
        {
            if (!IsOwn(sender))
                RemoveSender(sender);
        }
    }

    private static bool IsOwn(CasualTerritory? territory) => territory is { Owner.IsLocal: true };

    private void Aim(CasualTerritory? target)
    {
        targetTerritory?.TerritoryView?.HideHighlight();
        targetTerritory = target;
        if (target is null)
            return;

        target.TerritoryView?.ShowHighlight();
        SoundController.Instance?.PlayClip(SFX.SELECT_NATION_TAP);
    }

    private void AddSender(CasualTerritory sender)
    {
        CasualArrow arrow = arrowPrefab();
        sourceTerritories[sender] = arrow;
        game.SceneObject.AddChild(arrow.SceneObject);
    }

    private void RemoveSender(CasualTerritory sender)
    {
        if (sourceTerritories.Remove(sender, out CasualArrow? arrow))
            arrow.SceneObject.Destroy();
    }
}
