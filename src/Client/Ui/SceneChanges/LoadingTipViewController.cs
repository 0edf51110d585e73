/*
 * Picks a tip by the player's stored league, shows it on opening and remembers which comes next.
 * The league is written to PersistentData on closing and read on the next opening, so a tip
 * follows the league as it stood when the previous one closed.
 */
namespace EmberAndOath.Client;

/// <summary>Shows a tip while a match loads. The tips for the player's league take turns.</summary>
public sealed class LoadingTipViewController : UIModalViewController
{
    /// <summary>
    /// Leagues up to and including 5 get the beginner tips, higher ones the expert tips.
    /// </summary>
    private const int IN_TRAINING = -1, LAST_BEGINNER_LEAGUE = 5;

    public readonly List<LocKey> inTrainingTipLockeys = [LocKey.LOADING_TIP_1];

    public readonly List<LocKey> beginnerTipLockeys =
    [
        LocKey.LOADING_TIP_2, LocKey.LOADING_TIP_3, LocKey.LOADING_TIP_4, LocKey.LOADING_TIP_5, LocKey.LOADING_TIP_6,
        LocKey.LOADING_TIP_7, LocKey.LOADING_TIP_8, LocKey.LOADING_TIP_9, LocKey.LOADING_TIP_10, LocKey.LOADING_TIP_11,
    ];

    public readonly List<LocKey> expertTipLockeys =
    [
        LocKey.LOADING_TIP_12, LocKey.LOADING_TIP_13, LocKey.LOADING_TIP_14, LocKey.LOADING_TIP_15, LocKey.LOADING_TIP_16,
        LocKey.LOADING_TIP_17,
    ];

    private LoadingTipView view = null!;

    public override void Open()
    {
        ShowNextTip();
        base.Open();
    }

    public override void Close(Action? OnFinish)
    {
        // Two wins of either kind end the training; one of each doesn't. While nobody is signed
        // in, the stored league stays as it is.
        if (InformationController.SignedInUser?.statsInfo is { } stats)
            PersistentData.SetInt(Variables.PLAYER_LEAGUE, stats.TotalWins > 1 || stats.TrainingWins > 1 ? stats.league : IN_TRAINING);
        PersistentData.Save();
        base.Close(OnFinish);
    }

    protected override void Awake()
    {
        base.Awake();
        view = LoadingTipLayout.Build(SceneObject.Parent!);
        viewGo = view.SceneObject;
        animController = view.animController;
    }

    private void ShowNextTip()
    {
        int league = PersistentData.GetInt(Variables.PLAYER_LEAGUE, IN_TRAINING);
        List<LocKey> tips = league switch
        {
            IN_TRAINING => inTrainingTipLockeys,
            > LAST_BEGINNER_LEAGUE => expertTipLockeys,
            _ => beginnerTipLockeys,
        };
        if (tips.Count == 0)
            return;

        // The three lists share one stored index, so it is wrapped to the length of the current
        // list. A stored 7 with six expert tips shows tip 1 and stores 2.
        int index = NumberUtils.Mod(PersistentData.GetInt(Variables.LOADING_TIP_INDEX, 0), tips.Count);
        view.loadingTipLabel.Text = Localization.Say(tips[index]);
        PersistentData.SetInt(Variables.LOADING_TIP_INDEX, (index + 1) % tips.Count);
        PersistentData.Save();
    }
}
