namespace EmberAndOath.Client;

/// <summary>A reward of the battle pass. If it has several parts, only the first one is shown.</summary>
public sealed class BattlePassReward : Prize
{
    public FrameType frameType;
    public bool highlight;

    public Sprite? GetSprite() =>
        GetParts().FirstOrDefault().Picture is { } picture ? picture() : frameType == FrameType.NONE ? null : frameType.GetSprite();

    public string GetDescription() => GetParts().FirstOrDefault().Words ?? "";
}
