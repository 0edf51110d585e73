using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Lets icons fly to a counter, which counts up when they arrive.</summary>
public abstract class RewardFlyIn(string picture) : Component
{
    private const float PAUSE = 0.05f;

    private readonly List<RewardIcon> rewardIcons = [];
    private bool skipRequest;

    /// <summary>How long the fastest icon flies, in seconds.</summary>
    public float rewardIconTimeToTravel = 0.5f;

    /// <summary>How far an icon's initial direction may differ from the straight line, in degrees.</summary>
    public float angleToEndPosVariance = 40;

    public bool IsAnimating { get; private set; }

    /// <summary>The amount that one icon stands for.</summary>
    protected int stepAmount { get; private set; }

    /// <summary>Ends the animation at once and shows the final amount.</summary>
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
                OnLeft((i + 1f) / itemCount);
            }

            yield return Wait.While(() => !skipRequest && rewardIcons.Exists(icon => icon.IsActiveAndEnabled));
            ShowFinal();
            Clear();
        }
    }

    /// <summary>Called after each icon has started.</summary>
    /// <param name="share">How many of them have, up to 1.</param>
    protected virtual void OnLeft(float share) { }

    /// <summary>Shows the final amount, which may differ from the sum of the icons, since their share is rounded down.</summary>
    protected abstract void ShowFinal();

    protected virtual void Clear()
    {
        foreach (RewardIcon icon in rewardIcons)
            icon.SceneObject.Destroy();
        rewardIcons.Clear();
        IsAnimating = false;
    }
}
