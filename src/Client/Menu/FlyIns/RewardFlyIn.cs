using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A stream of icons that carries an amount into its counter.</summary>
public abstract class RewardFlyIn(string picture) : Component
{
    private const float PAUSE = 0.05f, LARGEST = 1.8f, SLOWEST = 0.3f;

    private readonly List<RewardIcon> rewardIcons = [];
    private bool skipRequest;

    /// <summary>Seconds that the quickest icon takes.</summary>
    public float rewardIconTimeToTravel = 0.5f;

    /// <summary>Degrees by which an icon may set out to either side of the straight way.</summary>
    public float angleToEndPosVariance = 40;

    public bool IsAnimating { get; private set; }

    /// <summary>What one icon carries.</summary>
    protected int stepAmount { get; private set; }

    /// <summary>Sends what is left at once, and waits for nothing.</summary>
    public void Skip() => skipRequest = true;

    public void Stop()
    {
        StopAllRoutines();
        Clear();
    }

    protected void Fly(int amount, Vector3 startPos, Vector3 endPos, SceneObject container, int itemCount, Action<RewardItemAnimType> arrived)
    {
        Stop();
        itemCount = Math.Min(itemCount, amount);
        (IsAnimating, skipRequest, stepAmount) = (true, false, itemCount <= 0 ? 0 : amount / itemCount);
        StartRoutine(Run());

        IEnumerator Run()
        {
            for (int i = 0; i < itemCount; i++)
            {
                Launch(container.AddChild(new RewardIcon(picture)), startPos, endPos, arrived);
                if (!skipRequest)
                    yield return Wait.Seconds(PAUSE);
                OnLeft(isLast: i == itemCount - 1);
            }

            yield return Wait.While(() => !skipRequest && rewardIcons.Exists(icon => icon.IsActiveAndEnabled));
            ShowFinal();
            Clear();
        }
    }

    /// <summary>One more icon is on its way.</summary>
    protected virtual void OnLeft(bool isLast) { }

    /// <summary>The icons carry whole shares only, so the end is shown by itself.</summary>
    protected abstract void ShowFinal();

    protected virtual void Clear()
    {
        foreach (RewardIcon icon in rewardIcons)
            icon.SceneObject.Destroy();
        rewardIcons.Clear();
        IsAnimating = false;
    }

    private void Launch(RewardIcon icon, Vector3 start, Vector3 end, Action<RewardItemAnimType> arrived)
    {
        float straight = MathF.Abs(MathF.Atan2(end.Y - start.Y, end.X - start.X));
        float heading = straight - float.DegreesToRadians(Between(-angleToEndPosVariance, angleToEndPosVariance));
        var scale = new Vector3(Between(1, LARGEST));
        (icon.Transform.Position, icon.Transform.LocalScale) = (start, scale);
        rewardIcons.Add(icon);
        icon.Animate(end, scale, rewardIconTimeToTravel + Between(0, SLOWEST), new Vector3(MathF.Cos(heading), MathF.Sin(heading), 0),
            RewardItemAnimType.TOKEN_DOUBLER, arrived);
    }

    private static float Between(float least, float most) => float.Lerp(least, most, Chance.ForLooks.NextSingle());
}
