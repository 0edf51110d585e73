namespace EmberAndOath.Client;

/// <summary>The numbers that decide how the casual game plays.</summary>
public sealed record CasualGameAssetHelper
{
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

    /// <summary>Seconds between two thoughts of a computer player.</summary>
    public float botTickDelay = 3;
    public float botAttackSafetyRatio = 1.2f;
    public int botMinTroopsToAttack = 5;
    public int botMaxSimultaneousAttacks = 2;

    public float cameraBoundsOffset = 380;
    public float cameraAdOffset = 70;
    public float cameraZoomDuration = 2;

    public float damageAudioClipPitchMin = 0.8f;
    public float damageAudioClipPitchMax = 1.2f;
}
