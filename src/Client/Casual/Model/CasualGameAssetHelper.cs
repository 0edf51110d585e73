using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The rules and resources of the casual game. A new one has no pictures and sounds, which is enough for tests.</summary>
public sealed record CasualGameAssetHelper
{
    /// <summary>The settings of the real game.</summary>
    public static readonly CasualGameAssetHelper SHIPPED = new()
    {
        troopSpacing = 21,
        troopOffsetBehindFactor = 0.3f,
        cameraAdOffset = 0,   // the power bar at the top needs as much room as the banner at the bottom
        cameraZoomCurve = Curve.Smooth,
        territoryViewPrefab = CasualTerritoryView.Build,
        inactiveTexture = LandCloth.Weave(Palette.Rgb(0x27444E), Engraving.LEVEL, Palette.Rgb(0x0B1C24)),
        damageAudioClip = SoundClip.Effect("Sounds/DAMAGE.ogg"),
        conquestAudioClip = SoundClip.Effect("Sounds/CONQUEST.ogg"),
    };

    public int maxTroops = 50;
    public int maxNeutralTroops = 10;
    public int playerStartingTroops = 10;
    public int neutralStartingTroops = 10;

    /// <summary>Troops per second, for each territory.</summary>
    public float playerTroopProductionRate = 1;
    public float neutralTroopProductionRate = 1;

    /// <summary>Seconds between two groups of troops that leave a territory.</summary>
    public float troopSendingCooldown = 0.5f;
    public int troopSendingGroupCount = 5;
    public float troopSpacing = 10;
    public float troopSpeed = 80;
    public float troopOffsetIncreaseDistance = 50;
    public float troopOffsetBehindFactor = 0.2f;

    /// <summary>Two troops of different players kill each other when circles of this radius around them touch.</summary>
    public float troopRadius = 9;

    /// <summary>Seconds between two decisions of a computer player.</summary>
    public float botTickDelay = 3;
    public float botAttackSafetyRatio = 1.2f;
    public int botMinTroopsToAttack = 5;
    public int botMaxSimultaneousAttacks = 2;

    public float cameraBoundsOffset = 380;
    public float cameraAdOffset = 70;
    public float cameraZoomDuration = 2;
    public Curve? cameraZoomCurve;

    public Func<CasualTerritoryView>? territoryViewPrefab;

    /// <summary>The pattern of the territories that don't belong to the game.</summary>
    public SKImage? inactiveTexture;

    public SoundClip? damageAudioClip;
    public float damageAudioClipPitchMin = 0.8f;
    public float damageAudioClipPitchMax = 1.2f;
    public SoundClip? conquestAudioClip;
}
