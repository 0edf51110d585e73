using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// A territory of the casual game. It produces troops while it isn't sending any. The player who kills its last troop becomes its owner.
/// </summary>
public sealed class CasualTerritory : Component
{
    // The number of nearest territories among which bots and the hint look for a target.
    private const int NEAREST = 3;

    public required int id;
    public required CasualGame game;

    private CasualTerritory? sendingTo;
    private int sendingTroops;
    private float sendingCooldown, prevTroops;
    private CasualPlayer? prevOwner;
    private bool inactive;
    private Vector3 center;
    private CasualLand? land;

    /// <summary>The fraction is the progress of the next troop.</summary>
    public float Troops { get; set; }

    /// <summary>Null if it is neutral.</summary>
    public CasualPlayer? Owner { get; private set; }

    /// <summary>Null if the territory doesn't belong to the game, or the game runs without a screen.</summary>
    public CasualTerritoryView? TerritoryView { get; private set; }

    /// <summary>The territory to which it is sending troops.</summary>
    public CasualTerritory? Target => sendingTo;

    public bool IsSending => sendingTo is not null;

    private CasualGameAssetHelper Tuning => game.AssetHelper;

    private int Cap => Owner is null ? Tuning.maxNeutralTroops : Tuning.maxTroops;

    private float ProductionRate => Owner?.TroopProductionRate ?? Tuning.neutralTroopProductionRate;

    public void Initialize(int troops, CasualPlayer? owner, bool inactive)
    {
        Troops = troops;
        prevTroops = troops;
        Owner = owner;
        prevOwner = owner;
        this.inactive = inactive;
        NationIcons nationIcons = SceneObject.GetBelow<NationIcons>(includeInactive: true)!;
        center = nationIcons.Transform.Position;
        land = SceneObject.Get<CasualLand>();
        if (inactive)
        {
            SceneObject.GetAllBelow<MeshCollider>(includeInactive: true).ForEach(collider => collider.enabled = false);
        }
        else if (Tuning.territoryViewPrefab is { } build)
        {
            TerritoryView ??= build();
            TerritoryView.SceneObject.SetParent(nationIcons.SceneObject, keepWorldPlace: false);
            TerritoryView.SceneObject.SetLayerRecursively(SceneObject.Layer);
            TerritoryView.SetTroops(troops);
        }

        UpdateColor();
    }

    public void Step(float dt)
    {
        if (sendingTo is null)
        {
            if (Troops < Cap)
                Troops = MathF.Min(Troops + ProductionRate * dt, Cap);
            return;
        }

        sendingCooldown -= dt;
        if (sendingCooldown <= 0)
            ReleaseGroup(sendingTo);
    }

    /// <summary>
    /// Sends all troops that are here now, in groups. This replaces an earlier order, but the wait before the next group goes on.
    /// </summary>
    public void SendTo(CasualTerritory territory)
    {
        if (Troops >= 1)
        {
            sendingTo = territory;
            sendingTroops = (int)Troops;
        }
    }

    public void AddTroops(int amount) => Troops += amount;

    public void Damage(CasualPlayer fromPlayer, int amount)
    {
        Troops -= amount;
        if (Troops <= 0)
        {
            Troops = 0;
            Owner = fromPlayer;
            Play(Tuning.conquestAudioClip, fromPlayer);
        }

        sendingTroops -= Math.Min(sendingTroops, amount);
        Play(Tuning.damageAudioClip, fromPlayer)?.Pitch =
            float.Lerp(Tuning.damageAudioClipPitchMin, Tuning.damageAudioClipPitchMax, Chance.ForLooks.NextSingle());
    }

    /// <summary>
    /// How many troops will be here when an attack from the other territory arrives, if this one produces troops until then.
    /// </summary>
    public float CalculateTroopsWhenAttackArrives(CasualTerritory fromTerritory) =>
        MathF.Min(Vector3.Distance(center, fromTerritory.center) / Tuning.troopSpeed * ProductionRate + Troops, Cap);

    /// <summary>The nearest territory that this one can conquer; null when the nearest ones are all too strong.</summary>
    /// <param name="safetyRatio">The attacker needs at least the defender's troops multiplied by this.</param>
    public CasualTerritory? FindTarget(float safetyRatio) => game.Territories
        .Where(other => other.Owner != Owner)
        .OrderBy(other => Vector3.DistanceSquared(center, other.center))
        .Take(NEAREST)
        .FirstOrDefault(other => Troops >= other.CalculateTroopsWhenAttackArrives(this) * safetyRatio);

    public Vector3 GetCenterPosition() => center;

    /// <summary>Shows what has changed since the last call.</summary>
    public void Render()
    {
        if (Troops != prevTroops)
            TerritoryView?.SetTroops(Troops);
        if (Troops < prevTroops)
            TerritoryView?.AnimateDamage();
        if (Owner != prevOwner)
            UpdateColor();
        if (Owner is not null)
            TerritoryView?.SetProductionPaused(Troops >= Tuning.maxTroops);
        prevTroops = Troops;
        prevOwner = Owner;
    }

    public void UpdateColor()
    {
        ColorType color = Owner?.ColorType ?? ColorType.NEUTRAL;
        TerritoryView?.SetColor(color);
        if (inactive)
            land?.Wear(Tuning.inactiveTexture, LandCloth.TILING);
        else
            land?.Wear(color.GetTexture2D(), color.GetTexture2DTiling());
    }

    // If the territory was conquered since the order, nothing is left to send, and the order ends.
    private void ReleaseGroup(CasualTerritory target)
    {
        int count = Math.Min(Math.Min(sendingTroops, (int)Troops), Tuning.troopSendingGroupCount);
        sendingTroops -= count;
        Troops -= count;
        for (int i = 0; i < count; i++)
        {
            CasualTroop troop = game.CreateTroop();
            troop.Initialize(game, Owner!, this, target, Tuning.troopSpacing * (i - (count - 1) * 0.5f));
            game.AddTroop(troop);
        }

        if (sendingTroops == 0 || Troops < 1)
        {
            sendingTo = null;
            sendingTroops = 0;
            sendingCooldown = 0;
        }
        else
            sendingCooldown = Tuning.troopSendingCooldown;
    }

    // Only attacks of the human player are heard.
    private static SoundPlayer? Play(SoundClip? sound, CasualPlayer attacker) =>
        sound is not null && attacker.IsLocal ? SoundController.Instance?.PlayClipSpaced(sound) : null;
}
