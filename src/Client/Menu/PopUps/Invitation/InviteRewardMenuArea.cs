namespace EmberAndOath.Client;

/// <summary>The reward for coming by a friend's link, which the services can't bring to the menu themselves.</summary>
public sealed class InviteRewardMenuArea : MenuArea
{
    public override void Join(MenuViewController menu) =>
        menu.popUps.Add<InviteRewardViewController>(MenuPopUp.INVITE_REWARD, invitation => invitation.ShouldShow());
}
