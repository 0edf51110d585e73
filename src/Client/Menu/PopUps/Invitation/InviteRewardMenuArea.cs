namespace EmberAndOath.Client;

/// <summary>Adds the reward for players who have followed a friend's link.</summary>
public sealed class InviteRewardMenuArea : MenuArea
{
    public override void Join(MenuViewController menu) =>
        menu.popUps.Add<InviteRewardViewController>(MenuPopUp.INVITE_REWARD, invitation => invitation.ShouldShow());
}
