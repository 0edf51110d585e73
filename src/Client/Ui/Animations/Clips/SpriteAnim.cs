namespace EmberAndOath.Client;

/// <summary>Steps through numbered sprites of an atlas: "recruit_1", "recruit_2". Its frames say how long it takes.</summary>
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
        // Another animation may have had more frames.
        AnimKeyFrame current = keyFrames[Math.Min(currentKeyFrameIdx, keyFrames.Length - 1)];
        if (elapsed >= current.startTime + current.time || elapsed < current.startTime)
            current = keyFrames[currentKeyFrameIdx = FrameAt(elapsed)];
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
