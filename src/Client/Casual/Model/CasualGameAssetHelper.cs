using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The numbers that decide how the casual game plays, and what it is shown with. A new one plays unseen and unheard.</summary>
public sealed record CasualGameAssetHelper
{
    /// <summary>As the game is played.</summary>
    public static readonly CasualGameAssetHelper SHIPPED = new()
    {
        troopSpacing = 21,
        troopOffsetBehindFactor = 0.3f,
        cameraAdOffset = 0,   // the power bar takes as much room above as a banner below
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

    /// <summary>Troops a second.</summary>
    public float playerTroopProductionRate = 1;
    public float neutralTroopProductionRate = 1;

    /// <summary>Seconds between two groups on their way.</summary>
    public float troopSendingCooldown = 0.5f;
    public int troopSendingGroupCount = 5;
    public float troopSpacing = 10;
    public float troopSpeed = 80;
    public float troopOffsetIncreaseDistance = 50;
    public float troopOffsetBehindFactor = 0.2f;

    /// <summary>Troops touch when circles of this radius do.</summary>
    public float troopRadius = 9;

    /// <summary>Seconds between two thoughts of a computer player.</summary>
    public float botTickDelay = 3;
    public float botAttackSafetyRatio = 1.2f;
    public int botMinTroopsToAttack = 5;
    public int botMaxSimultaneousAttacks = 2;

    public float cameraBoundsOffset = 380;
    public float cameraAdOffset = 70;
    public float cameraZoomDuration = 2;
    public Curve? cameraZoomCurve;

    public Func<CasualTerritoryView>? territoryViewPrefab;

    /// <summary>The cloth of land that is out of play.</summary>
    public SKImage? inactiveTexture;

    public SoundClip? damageAudioClip;
    public float damageAudioClipPitchMin = 0.8f;
    public float damageAudioClipPitchMax = 1.2f;
    public SoundClip? conquestAudioClip;
}
