/*
 * Holds the controls of the match form and converts between them and a GameSettings. Show fills
 * the controls from stored rules, and CreateGameSettings reads them back when the create button is
 * clicked and OnCreateMatch is raised. CreateMatchLayout must have assigned the controls before
 * either runs. Drop-downs hold indices, not amounts, so each conversion in Show has its inverse in
 * CreateGameSettings or a getter.
 */
namespace EmberAndOath.Client;

/// <summary>The form for the map and the rules of a new match.</summary>
public sealed class CreateMatchView : View
{
    public const int FAST_MATCH_ROUNDS = 10;
    public const float LUCK = 0.5f;

    /// <summary>
    /// These limits shape the choices in CreateMatchLayout and the check in
    /// StoredMatchRules.AreSound, so a stored number that passes the check has a place in its list.
    /// </summary>
    internal const int LEAST_TROOPS = 2, MOST_TROOPS = 9, ENERGY_STEP = 10, MOST_ENERGY = 100, MOST_TERRITORIES = 2;

    internal static readonly int[] TURN_DURATIONS = [60, 75, 90];

    private const int SEATS = Game.MAX_PLAYERS, DRAFT_SEATS = 2, TEAMS = 2;

    public MapView map = null!;
    public TextField gameName = null!;
    public DropDown difficulty = null!, initialTerritories = null!, minTroops = null!, initialEnergy = null!, turnDuration = null!;
    public RuleTile fastMatch = null!, teamGame = null!, objectives = null!, commandCenter = null!, selectTerritories = null!;
    public RuleTile fog = null!, selectCards = null!, handicap = null!, luck = null!;
    public EmberButton createButton = null!;

    public Signal<GameSettings> OnCreateMatch = new();

    /// <summary>
    /// Choosing cards without teams leaves two seats. With both switches on it gives the full
    /// number, but then the create button is disabled.
    /// </summary>
    private int Seats => selectCards.IsOn && !teamGame.IsOn ? DRAFT_SEATS : SEATS;

    /// <param name="rules">The rules of the last match, which the form shows at first.</param>
    /// <param name="online">Whether other people can join. Only then is the time for a round limited.</param>
    public void Show(GameSettings rules, bool online)
    {
        map.Initialize(MapChoice.Of(rules));
        gameName.Text = rules.gameName ?? "";
        difficulty.Value = rules.difficulty;
        initialTerritories.Value = rules.initialTerritories;
        // Index 0 stands for 2 troops, so a stored 5 selects index 3; GetMinTroops adds the 2
        // again.
        minTroops.Value = rules.minReinforcementCount - LEAST_TROOPS;
        // Whole-number division: 30 selects index 3, and 35 would too, coming back as 30.
        initialEnergy.Value = rules.initialEnergy / ENERGY_STEP;
        turnDuration.Active = online;
        // A stored time that is not offered, such as 80, selects the last choice, 90. Offline the
        // hidden drop-down keeps its index.
        if (online)
            turnDuration.Value = Array.IndexOf(TURN_DURATIONS, rules.turnDuration) is >= 0 and var index ? index : TURN_DURATIONS.Length - 1;

        // The switches are set silently so that CheckDraft doesn't judge a half-filled form; it is
        // called once at the end instead.
        fastMatch.SetSilently(rules.maxAttackRounds > 0);
        teamGame.SetSilently(rules.teamGame);
        objectives.SetSilently(rules.objectives);
        commandCenter.SetSilently(rules.withCommandCenter);
        selectTerritories.SetSilently(rules.selectNations);
        fog.SetSilently(rules.fogType == FogType.BASIC);
        handicap.Active = online;
        handicap.SetSilently(rules.handicap);
        // An exact comparison works because 0.5 has an exact binary form. Any other stored value
        // shows the switch as off.
        luck.SetSilently(rules.luckModifier == LUCK);
        selectCards.SetSilently(rules.selectCards);
        CheckDraft();
    }

    /// <summary>
    /// In a team game the seats alternate between teams 0, 1, 0, 1; otherwise each seat is a team
    /// of its own. A blank name becomes the usual one, the excluded cards stay empty until the game
    /// data is initialized, and without a signed-in user the offline id is the admin.
    /// </summary>
    public GameSettings CreateGameSettings() => new()
    {
        gameName = string.IsNullOrWhiteSpace(gameName.Text) ? StoredMatchRules.UsualName : gameName.Text,
        mapType = map.CurrentMapType,
        customMapId = map.Choice.CustomId,
        customMapVersion = map.Choice.Version,
        difficulty = difficulty.Value,
        initialTerritories = initialTerritories.Value,
        minReinforcementCount = GetMinTroops(),
        initialEnergy = initialEnergy.Value * ENERGY_STEP,
        turnDuration = GetTurnDuration(),
        maxAttackRounds = fastMatch.IsOn ? FAST_MATCH_ROUNDS : 0,
        teamGame = teamGame.IsOn,
        teamAmount = TEAMS,
        teamPlayerAmount = SEATS / TEAMS,
        objectives = objectives.IsOn,
        withCommandCenter = commandCenter.IsOn,
        selectNations = selectTerritories.IsOn,
        fogType = fog.IsOn ? FogType.BASIC : FogType.NONE,
        handicap = handicap.IsOn,
        luckModifier = luck.IsOn ? LUCK : 0,
        initialReinforcementCount = 8,
        initialTroopCountPerNation = 1,
        troopsPerNation = 0.5f,
        selectCards = selectCards.IsOn,
        excludedCardTypes = InformationController.Instance is { Initialized: true } data ? [.. data.GameData.friendlyDraftExcludedCards] : [],
        adminId = InformationController.SignedInUser?.accountInfo.userId ?? Constants.OFFLINE_USER_ID,
        slotInfos = [.. Enumerable.Range(0, Seats).Select(seat => new SlotInfo { teamId = teamGame.IsOn ? seat % TEAMS : seat })],
    };

    public int GetMinTroops() => minTroops.Value + LEAST_TROOPS;

    /// <summary>The time for a round, in seconds.</summary>
    public int GetTurnDuration() => TURN_DURATIONS[turnDuration.Value];

    public void ButtonClick_Create()
    {
        // Ignores the second click of a double click on the button "Play", which was at the same place.
        if (!animController.IsPlaying)
            OnCreateMatch.Invoke(CreateGameSettings());
    }

    protected override void Awake()
    {
        createButton.onClick += ButtonClick_Create;
        selectCards.onValueChanged += _ => CheckDraft();
        teamGame.onValueChanged += _ => CheckDraft();
    }

    // The cards that one player doesn't choose go to the other, so cards can only be chosen in a match of two.
    private void CheckDraft()
    {
        // Both switches may be on together, but no match can be created until one is off. The
        // message also appears when Show loads such a pair.
        createButton.Interactable = !(selectCards.IsOn && teamGame.IsOn);
        if (!createButton.Interactable)
            ToastViewController.Instance.Show(LocKey.SELECT_CARDS_AVAILABLE_IN_1V1);
    }
}
