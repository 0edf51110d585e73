using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Lets the diamonds of a task fly into the header, one icon for each. The records hold them already.</summary>
public sealed class DiamondReward() : RewardFlyIn("hardcurrency")
{
    private const float SOUND_PAUSE = 0.08f;

    private double lastSoundTime;

    public void _ShowDiamondReward(Vector3 startPos, Vector3 endPos, SceneObject container, int itemCount) =>
        Fly(itemCount, startPos, endPos, container, itemCount, DiamondReachedDestination);

    // The claimed row has stayed for them to start from.
    protected override void ShowFinal() => EventsManager.Instance.OnTaskStatesChanged.Invoke();

    private void DiamondReachedDestination(RewardItemAnimType type)
    {
        if (GameTime.Now - lastSoundTime <= SOUND_PAUSE)
            return;

        SoundController.Instance.PlayClip(SFX.DIAMOND);
        lastSoundTime = GameTime.Now;
    }
}
