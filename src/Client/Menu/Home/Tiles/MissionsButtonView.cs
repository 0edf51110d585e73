/*
 * Marks the missions tile as ready once at least one mission slot can be claimed.
 */
namespace EmberAndOath.Client;

public sealed class MissionsButtonView() : HomeTile(LocKey.MISSIONS, "Missions")
{
    public void UpdateUI()
    {
        Active = User.CanAccessMissions();
        ShowReady(User.userMission.missionSlots.Exists(slot => slot.ReadyToClaim));
    }
}
