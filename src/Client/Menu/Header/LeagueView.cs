/*
 * Shows a medal, a name and a progress bar for either the training or a league. UpdateUI picks the
 * state from the records and the last match, and passes it to UpdateTraining or UpdateLeague,
 * which set everything at once. The two Animate methods run routines that start from such a state,
 * move the bar and the number with Count, and change the medal with Upgrade. Both ways draw on
 * ShowMedals, so the medals, the name and the choice of bar label stay in step.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The player's progress towards the next league, or in the training. A click opens the league road.</summary>
public sealed class LeagueView : PanelButton
{
    private const float TROPHIES_A_SECOND = 80, UPGRADE_SECONDS = 0.9f;
    /// <summary>
    /// Training is handled as the league before league 0, so league + 1 gives the first league as
    /// the next medal. In the top league that sum is capped, and both medals show the same league.
    /// </summary>
    private const int TRAINING = -1, TOP_LEAGUE = Constants.LEAGUE_COUNT - 1;
    private const string UPGRADE = "upgrade";

    public Signal OnShowLeagueRoad = new();

    private readonly Medal currentLeagueIcon = new() { Place = Place.At(Spot.LEFT, 30, 0, 150, 150) };
    /// <summary>
    /// It has the size of the current medal and is its child, so it covers that medal exactly and
    /// grows with it.
    /// </summary>
    private readonly Medal medalMaskImage = new() { Place = Place.Centre(150, 150), Active = false };
    private readonly Medal nextLeagueIcon = new() { Place = Place.At(Spot.BOTTOM_RIGHT, 30, 20, 84, 84) };
    private readonly Caption leagueLabel = new() { Format = TextStyle.Display(60), Place = Place.Top(84, 200, 4, 120) };
    private readonly Image cup = new() { Touchable = false, KeepsAspect = true, Place = Place.At(Spot.BOTTOM_LEFT, 196, 18, 62, 62) };
    private readonly Label trainingMatchesLabel = BarLabel();
    private readonly NumericLabelAnimator trophyLabel = new() { label = BarLabel() };
    private readonly RectTransformFillBar progressBar = new();
    private readonly AnimController medalUpgradeAnimation;
    private readonly ReadyMark ready;

    public LeagueView()
    {
        Bite = 34;
        Width = 900;
        Height = 170;
        medalUpgradeAnimation = new AnimController { animations = { BuildUpgrade() } };
        AddChild(leagueLabel);
        AddChild(cup);
        AddChild(new ProgressBar
        {
            Place = Place.Bottom(ProgressBar.THIN, 274, 26, 132), Behaviours = [progressBar, trophyLabel],
            Children = [trainingMatchesLabel, trophyLabel.label],
        });
        AddChild(nextLeagueIcon);
        AddChild(currentLeagueIcon).AddChild(medalMaskImage);
        currentLeagueIcon.SceneObject.Add(medalUpgradeAnimation);
        ready = new ReadyMark(this, currentLeagueIcon);
        onClick += ButtonClick_LeagueRoad;
    }

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static GameData GameData => InformationController.Instance.GameData;

    public void BindController(Action showLeagueRoad) => OnShowLeagueRoad.SetListener(showLeagueRoad);

    public void ButtonClick_LeagueRoad() => OnShowLeagueRoad.Invoke();

    public void LeagueRoadRewardClaimed() => UpdateUI();

    /// <summary>After a match, this shows the trophies from before it, at which the animation starts.</summary>
    public void UpdateUI()
    {
        bool wasEvent = Data.Instance.gameSettings is { gameEventType: not GameEventType.NONE };
        // Training goes first, whatever the last match was. After an event match, or without a
        // last result, the current points and league are shown, since there is no trophy animation
        // to prepare for.
        if (User.HasTrainingTasks)
            UpdateTraining(User.statsInfo.BattleWins + 1, User.TrainingMatches());
        else if (!wasEvent && LastMatch.Result is { } result)
            UpdateLeague(result.previousPoints, result.previousLeague);
        else
            UpdateLeague(User.statsInfo.points, User.statsInfo.league);
    }

    public void UpdateTraining(int wins, int trainingMatches)
    {
        ShowMedals(TRAINING);
        // The cast avoids integer division: 2 wins of 5 give 0.4, not 0.
        progressBar.FillAmount((float)wins / trainingMatches);
        trainingMatchesLabel.Text = Formats.Write($"{wins} / {trainingMatches}");
    }

    public void UpdateLeague(int trophies, int league)
    {
        ShowMedals(league);
        progressBar.FillAmount(GameData.GetLeagueProgress(league, trophies));
        trophyLabel.SetValue(trophies);
        UpdateReady();
    }

    public Routine AnimateTrainingComplete(int trainingMatches) => StartRoutine(CompleteTraining(trainingMatches));

    public Routine AnimateTrophies(int fromTrophies, int fromLeague, int toTrophies, int toLeague) =>
        StartRoutine(CountTrophies(fromTrophies, fromLeague, toTrophies, toLeague));

    protected override void OnEnable()
    {
        base.OnEnable();
        WhileEnabled.Listen(EventsManager.Instance.OnLeagueRoadRewardClaimed, LeagueRoadRewardClaimed);
        WhileEnabled.AtEnd(() => medalUpgradeAnimation.PlayAnimationImmediate(UPGRADE));
        cup.Sprite = Artwork.Picture("trophy");
        // Runs on each enabling, so changes made while the view was disabled are picked up.
        UpdateUI();
    }

    /// <summary>
    /// Starts with a full bar, since the last training match is won. The trophy label and the next
    /// medal change only after the old medal has dissolved.
    /// </summary>
    private IEnumerator CompleteTraining(int trainingMatches)
    {
        UpdateTraining(trainingMatches, trainingMatches);
        yield return Upgrade(TRAINING, 0);
        UpdateLeague(0, 0);
        yield return Wait.Seconds(1);
    }

    /// <summary>
    /// A change of league is counted in two parts that meet at the border, which is the step of the
    /// higher of the two leagues. Going from league 2 to 3, the bar fills to 1, the medal is
    /// upgraded, and the bar goes on from 0. Going from 3 to 2, it empties to 0, the medal is
    /// swapped without an upgrade, and the bar goes down from 1.
    /// </summary>
    private IEnumerator CountTrophies(int fromTrophies, int fromLeague, int toTrophies, int toLeague)
    {
        UpdateLeague(fromTrophies, fromLeague);
        float start = GameData.GetLeagueProgress(fromLeague, fromTrophies);
        float end = GameData.GetLeagueProgress(toLeague, toTrophies);
        if (fromLeague == toLeague)
        {
            yield return Count(fromTrophies, toTrophies, start, end);
        }
        else
        {
            bool rises = fromLeague < toLeague;
            int border = GameData.GetLeagueStep(Math.Max(fromLeague, toLeague));
            yield return Count(fromTrophies, border, start, rises ? 1 : 0);
            if (rises)
                yield return Upgrade(fromLeague, toLeague);
            ShowMedals(toLeague);
            // This wait isn't yielded, so the bar and the number move on while the routine
            // continues. After a rise, the routine stays for one more second.
            Count(border, toTrophies, rises ? 0 : 1, end);
            if (rises)
                yield return Wait.Seconds(1);
        }

        UpdateReady();
    }

    /// <summary>
    /// This is no iterator: a call starts both animations at once, and the result only serves to
    /// wait for them. A change of 200 trophies takes 2.5 seconds, and no change takes none.
    /// </summary>
    private IWait Count(int fromTrophies, int toTrophies, float fromShare, float toShare)
    {
        float seconds = Math.Abs(toTrophies - fromTrophies) / TROPHIES_A_SECOND;
        progressBar.AnimateFromTo(fromShare, toShare, seconds, null);
        trophyLabel.Animate(fromTrophies, toTrophies, null, seconds);
        return Wait.Seconds(seconds);
    }

    // The old medal is drawn over the new one and dissolves.
    private IWait Upgrade(int fromLeague, int toLeague)
    {
        medalMaskImage.Sprite = LeagueUtils.GetLeagueIcon(fromLeague);
        currentLeagueIcon.Sprite = LeagueUtils.GetLeagueIcon(toLeague);
        medalUpgradeAnimation.Play(UPGRADE);
        SoundController.Instance.PlayClip(SFX.CARD_UPGRADE);
        return Wait.While(() => medalUpgradeAnimation.IsPlaying);
    }

    private Anim BuildUpgrade() => new(UPGRADE)
    {
        new ScaleAnim
        {
            targetTransform = currentLeagueIcon.Transform, fromScale = 1, toScale = 1.5f, duration = UPGRADE_SECONDS, curve = Motion.ThereAndBack,
        },
        new StepAnim(UPGRADE_SECONDS, share =>
        {
            // Only the last step, with a share of 1, hides the old medal again.
            medalMaskImage.Active = share < 1;
            medalMaskImage.Dissolve = share;
        }),
    };

    private void ShowMedals(int league)
    {
        trainingMatchesLabel.Active = league == TRAINING;
        trophyLabel.label.Active = league != TRAINING;
        currentLeagueIcon.Sprite = LeagueUtils.GetLeagueIcon(league);
        nextLeagueIcon.Sprite = LeagueUtils.GetLeagueIcon(Math.Min(league + 1, TOP_LEAGUE));
        leagueLabel.Text = Localization.Prepare(LeagueUtils.GetLeagueName(league));
    }

    /// <summary>
    /// Goes by the highest trophies ever recorded, not by the number on the label, so counting up
    /// or down doesn't affect the mark.
    /// </summary>
    private void UpdateReady() => ready.Show(User.economyInfo.HasUnclaimedRankedRewardBelowTrophies(User.statsInfo.maxPoints));

    private static Label BarLabel() => new() { Format = TextStyle.Body(42, 700).Centred.Outlined(4), Place = Place.Fill(0, -10, 0, -10) };
}
