using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A stream of icons that carries an amount into its counter.</summary>
public abstract class RewardFlyIn(string picture) : Component
{
    private const float PAUSE = 0.05f;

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
        IsAnimating = true;
        skipRequest = false;
        stepAmount = itemCount <= 0 ? 0 : amount / itemCount;
        StartRoutine(Run());

        IEnumerator Run()
        {
            for (int i = 0; i < itemCount; i++)
            {
                RewardIcon icon = container.AddChild(new RewardIcon(picture));
                rewardIcons.Add(icon);
                icon.Launch(startPos, endPos, rewardIconTimeToTravel, angleToEndPosVariance, RewardItemAnimType.TOKEN_DOUBLER, arrived);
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
}
