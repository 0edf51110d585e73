using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Shows at the start of a round how many troops and how much energy the player gets, and from which sources. When it closes, their
/// icons fly to the gauges.
/// </summary>
public sealed class StartTurnViewController : View, IStartPanel
{
    private const float FLIGHT_SECONDS = 0.5f, PAUSE = 0.5f, HINT_AFTER = 3;

    public Caption mainTroopsLabel = null!, minTroopsLabel = null!, mainEnergyLabel = null!;
    public FlyingIcon troopsFlyingIcon = null!, energyFlyingIcon = null!;
    public ObjectPool<BreakdownItem, (string title, string value)> troopBreakdownPool = null!, energyBreakdownPool = null!;
    public EmberButton dismissButton = null!;

    private Modal frame = null!;
    private Routine? dismissal, hintRoutine;

    public required GameViewController GameViewController { get; init; }

    /// <summary>The gauge of the troops that can be placed.</summary>
    public TroopsToDeployView? TroopsToDeployView { get; set; }

    public bool IsOpen { get; private set; }

    /// <summary>The panel without the darkness around it.</summary>
    public RectTransform Sheet => frame.Sheet;

    public static StartTurnViewController Build(SceneObject parent, GameViewController gameViewController)
    {
        var view = new StartTurnViewController { GameViewController = gameViewController };
        view.frame = StartTurnLayout.Build(view);
        parent.AddChild(view.frame);
        return view;
    }

    /// <summary>Shows the gauges without the new troops and energy, which fly there only when the panel closes.</summary>
    public void HoldIncomeBack(Player player)
    {
        TroopsToDeployView?.UpdateUI(0, player.CalculateReinforcements());
        GameViewController.CardDeckView.SetEnergy(player.Energy - GetEnergyGain(player));
    }

    public void Show(Player player)
    {
        GameViewController.HideAllBreakdowns();
        if (GameViewController.MapInfoMode || GameViewController.ObjectiveInfoMode)
            GameViewController.ViewNormalMode();

        Game game = GameViewController.Game;
        IsOpen = true;
        dismissal = null;
        troopsFlyingIcon.ResetToStart();
        energyFlyingIcon.ResetToStart();
        frame.Title = RoundTitle.Write(game);
        HoldIncomeBack(player);
        ShowTroops(player, game);
        ShowEnergy(player);
        Show();
        if (game.GameContext == GameContext.TUTORIAL)
            hintRoutine = StartRoutine(PointToButton());
        if (!SoundController.Instance.HasMusic)
            SoundController.Instance.PlayClip(SFX.TURN_NOTIFICATION);
    }

    public void Dismiss()
    {
        // The routine isn't the panel's own, because the panel is switched off before the icons have arrived.
        if (IsOpen && dismissal is null or { IsFinished: true })
            dismissal = GameViewController.Panels.StartRoutine(HandOver());
    }

    protected override void Awake() => dismissButton.onClick += Dismiss;

    protected override void OnDestroy() => IsOpen = false;

    private void ShowTroops(Player player, Game game)
    {
        mainTroopsLabel.Text = Say(LocKey.START_TURN_TROOPS, player.CalculateReinforcements());
        string least = Localization.LocalizeKey(LocKey.GAME_SETTINGS_MIN_TROOPS);
        minTroopsLabel.Text = Localization.Prepare(Formats.Write($"{least}: {game.gameSettings.minReinforcementCount}"));
        List<(string title, string value)> troops = [];
        bool isFixed = TutorialReinforcementsCalculator.IsFixed(game);
        if (!isFixed)
            ((PlaceTroopTool)GameViewController.GetPlayerTool(PlayerTools.PLACE_TROOP_TOOL)!).PopulateBreakdown(troops, out _);
        troopBreakdownPool.Set(troops);
        minTroopsLabel.Active = !isFixed;
    }

    private void ShowEnergy(Player player)
    {
        mainEnergyLabel.Text = Say(LocKey.START_TURN_ENERGY, GetEnergyGain(player));
        List<(string title, string value)> energy = [];
        GameViewController.PopulateEnergyBreakdown(energy);
        energyBreakdownPool.Set(energy);
    }

    private IEnumerator PointToButton()
    {
        yield return Wait.Seconds(HINT_AFTER);
        yield return Wait.While(GeneralViewController.Instance.IsVisible);   // while the general speaks, clicks only continue his text
        yield return HandIndicatorViewController.Instance.PointAt(
            dismissButton.SceneObject, HandDirection.RIGHT, until: () => !IsOpen, GameViewController.IsPresentingModal);
    }

    private IEnumerator HandOver()
    {
        ICardDeckView deck = GameViewController.CardDeckView;
        int flying = 0;
        Fly(troopsFlyingIcon, TroopsToDeployView?.Rect);
        Fly(energyFlyingIcon, deck.GetEnergyLabelContainer());
        Hide(null);
        hintRoutine?.Stop();
        if (GameViewController.Game.GameContext == GameContext.TUTORIAL)
            HandIndicatorViewController.Instance.Hide();
        yield return Wait.While(() => flying > 0);

        if (GameViewController.ActiveTool is not CardTool)   // the update would cancel a card that the player has begun to use meanwhile
            GameViewController.UpdateUserInterface();
        TroopsToDeployView?.PulseTroops();
        SoundController.Instance.PlayClip(SFX.POINT);
        deck.PulseEnergy();
        yield return Wait.Seconds(PAUSE);
        IsOpen = false;

        // An icon without a gauge stays on the panel and fades with it.
        void Fly(FlyingIcon icon, RectTransform? gauge)
        {
            if (gauge is null)
                return;

            flying++;
            icon.Initialize();
            icon.SceneObject.SetParent(frame.SceneObject.Parent);
            icon.Animate(gauge.MiddleInWorld(), new Vector3(0.5f), FLIGHT_SECONDS, () => flying--);
        }
    }

    private static int GetEnergyGain(Player player) =>
        Player.ENERGY_PER_TURN + Player.GetConquestEnergy(player.PreviousConqueredNationsInTurn);

    // Writes the number much larger than the rest of the text.
    private static string Say(LocKey key, int amount) =>
        Localization.Say(key, Formats.Write($"<size=370%><color=#FBF1DC>+{amount}</color></size>"));
}
