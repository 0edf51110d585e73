using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A territory of the casual game. It raises troops while it sends none, and falls to whoever takes its last one.</summary>
public sealed class CasualTerritory : Component
{
    // Bots and the hint look no further than at so many neighbours.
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

    /// <summary>With the share of the next one that is raised already.</summary>
    public float Troops { get; set; }

    /// <summary>None while it is neutral.</summary>
    public CasualPlayer? Owner { get; private set; }

    /// <summary>None when it is out of play, or nobody watches.</summary>
    public CasualTerritoryView? TerritoryView { get; private set; }

    /// <summary>Where the running order sends its troops.</summary>
    public CasualTerritory? Target => sendingTo;

    public bool IsSending => sendingTo is not null;

    private CasualGameAssetHelper Tuning => game.AssetHelper;

    private int Cap => Owner is null ? Tuning.maxNeutralTroops : Tuning.maxTroops;

    private float ProductionRate => Owner?.TroopProductionRate ?? Tuning.neutralTroopProductionRate;

    public void Initialize(int troops, CasualPlayer? owner, bool inactive)
    {
        Troops = prevTroops = troops;
        Owner = prevOwner = owner;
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

    /// <summary>All that are here now. An order that still runs is replaced, and its next group leaves no sooner for that.</summary>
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

    /// <summary>The defenders that troops from there would find, if this territory went on raising them.</summary>
    public float CalculateTroopsWhenAttackArrives(CasualTerritory fromTerritory) =>
        MathF.Min(Vector3.Distance(center, fromTerritory.center) / Tuning.troopSpeed * ProductionRate + Troops, Cap);

    /// <summary>The nearest of the few nearest foreign territories that its troops would outnumber so many times.</summary>
    public CasualTerritory? FindPrey(float safetyRatio) => game.Territories
        .Where(other => other.Owner != Owner)
        .OrderBy(other => Vector3.DistanceSquared(center, other.center))
        .Take(NEAREST)
        .FirstOrDefault(other => Troops >= other.CalculateTroopsWhenAttackArrives(this) * safetyRatio);

    public Vector3 GetCenterPosition() => center;

    /// <summary>Shows what has changed since the last time.</summary>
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

    // After a conquest the order goes on, with whatever the new owner has brought here by then.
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

    // Only the human's blows are heard.
    private static SoundPlayer? Play(SoundClip? sound, CasualPlayer attacker) =>
        sound is not null && attacker.IsLocal ? SoundController.Instance?.PlayClipSpaced(sound) : null;
}
