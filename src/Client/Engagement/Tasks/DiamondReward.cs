using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Lets the diamonds for a task fly to the header, with one icon for each. The player's record already contains them.</summary>
public sealed class DiamondReward() : RewardFlyIn("hardcurrency")
{
    private const float SOUND_PAUSE = 0.08f;

    private LandingSparks? hardCurrencyParticleSystem;
    private double lastSoundTime;

    public void _ShowDiamondReward(Vector3 startPos, Vector3 endPos, SceneObject container, int itemCount)
    {
        hardCurrencyParticleSystem ??= container.AddChild(new LandingSparks(RewardItemAnimType.HARD_CURRENCY) { Active = false });
        hardCurrencyParticleSystem.Transform.Position = endPos;
        Fly(itemCount, startPos, endPos, container, itemCount, DiamondReachedDestination);
    }

    // Removes the claimed task from the list, where it had to stay until now because the diamonds start from it.
    protected override void ShowFinal() => EventsManager.Instance.OnTaskStatesChanged.Invoke();

    protected override void Clear()
    {
        hardCurrencyParticleSystem?.Active = false;
        base.Clear();
    }

    private void DiamondReachedDestination(RewardItemAnimType type)
    {
        hardCurrencyParticleSystem!.Active = IsAnimating;
        if (GameTime.Now - lastSoundTime <= SOUND_PAUSE)
            return;

        SoundController.Instance.PlayClip(SFX.DIAMOND);
        lastSoundTime = GameTime.Now;
    }
}
