namespace EmberAndOath.Client;

/// <summary>
/// Shows numbered sprites of an atlas one after the other, such as "recruit_1" and "recruit_2". Its duration is that of its
/// frames.
/// </summary>
public class SpriteAnim : BaseAnim
{
    public string atlas = "", spriteName = "";
    public SpriteRenderer? spriteRenderer;
    public AnimKeyFrame[] keyFrames = [];

    private int currentKeyFrameIdx;

    protected override void InitializeAnimation()
    {
        duration = 0;
        foreach (AnimKeyFrame frame in keyFrames)
        {
            frame.sprite = Atlases.Find(atlas, $"{spriteName}_{frame.frameIdx}");
            frame.startTime = duration;
            duration += frame.time;
        }

        if (keyFrames.Length == 0 || animationFromCurrentState)
            return;

        ApplySprite(keyFrames[0].sprite);
        currentKeyFrameIdx = 0;
    }

    protected override void Animate(float progress)
    {
        if (keyFrames.Length == 0)
            return;

        float elapsed = time - delay;
        // The key frames may have been replaced by fewer ones since the index was set.
        AnimKeyFrame current = keyFrames[Math.Min(currentKeyFrameIdx, keyFrames.Length - 1)];
        if (elapsed >= current.startTime + current.time || elapsed < current.startTime)
        {
            currentKeyFrameIdx = FrameAt(elapsed);
            current = keyFrames[currentKeyFrameIdx];
        }
        ApplySprite(current.sprite);
    }

    protected virtual void ApplySprite(Sprite? sprite) => spriteRenderer?.Sprite = sprite;

    private int FrameAt(float elapsed)
    {
        int i = 0;
        while (i < keyFrames.Length - 1 && elapsed >= keyFrames[i + 1].startTime)
            i++;
        return i;
    }
}
