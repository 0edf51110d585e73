namespace EmberAndOath.Client;

/// <summary>
/// The server may have granted or charged something whose answer never came. So after a lost answer the player's record is
/// fetched anew: at once, or as soon as the link is back.
/// </summary>
internal sealed class LostAnswerRecovery(HomeViewController home) : Component
{
    private bool isInDoubt;

    protected override void Awake()
    {
        WhileAlive.Listen(ServerCall.OnAnswerLost, OnAnswerLost);
        WhileAlive.Listen(ConnectionManager.Instance.connectionReadyEvent, FetchIfInDoubt);
    }

    private void OnAnswerLost()
    {
        isInDoubt = true;
        if (ConnectionManager.Instance.IsConnected)
            FetchIfInDoubt();
    }

    // Under the spinner, so that the player's next try starts from what the server holds.
    private void FetchIfInDoubt()
    {
        if (!isInDoubt)
            return;

        ServerCall.Start(this, call => UserModule.GetUserInfo((result, userInfoJson) =>
        {
            call.End();
            if (result != UserModuleResult.SUCCESS || !call.IsWanted)
                return;

            isInDoubt = false;
            InformationController.Instance.SetUserInfo(userInfoJson);
            if (home.IsOpen())
                home.UpdateBattleChestView();
        }));
    }
}
