namespace EmberAndOath.Client;

/// <summary>One reward of the pass. Should it hold several things, the first stands for it.</summary>
public sealed class BattlePassReward : Prize
{
    public FrameType frameType;
    public bool highlight;

    public Sprite? GetSprite() =>
        GetParts().FirstOrDefault().Picture is { } picture ? picture() : frameType == FrameType.NONE ? null : frameType.GetSprite();

    public string GetDescription() => GetParts().FirstOrDefault().Words ?? "";
}
