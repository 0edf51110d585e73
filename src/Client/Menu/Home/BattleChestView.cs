/*
 * Draws the chest with its token bar and offers free tokens through one of two buttons. UpdateUI
 * sets the whole panel, while ShowTokens is also called by the token fly-in for each step of its
 * count. UpdateFreeTokensView runs every second and decides which button is visible and how it
 * looks. Clicks are only passed on through the signals; whether a chest can be opened or tokens
 * claimed is checked by the listeners, so the look of a button here is no permission.
 */
namespace EmberAndOath.Client;

/// <summary>The battle chest, which fills with tokens from battles, and the button for free tokens.</summary>
public sealed class BattleChestView : Panel
{
    public readonly PrizePicture battleChestButton = new() { Size = 440, Place = Place.At(Spot.CENTRE, 0, -70), Touchable = true };
    /// <summary>
    /// Inactive until the first token of a fly-in lands, and switched off again when the fly-in is
    /// cleared.
    /// </summary>
    public readonly Sparks tokenParticles = new() { Place = Place.Fill(40, 100, 40, 260), Active = false };
    public readonly AnimController tokenPulseAnimController;

    public Signal OnOpenBattleChest = new(), OnGetFreeTokens = new(), OnShowInfo = new();

    /// <summary>
    /// Both buttons have the same place. UpdateFreeTokensView shows the first without a VIP
    /// subscription and the second with one, so they are never both active after it.
    /// </summary>
    private readonly EmberButton freeTokensButton = FreeTokens(), freeTokensVipButton = FreeTokens();
    private readonly ReadyGlow glow = new() { Place = Place.At(Spot.CENTRE, 0, -70, 720, 720), Active = false };
    private readonly RectTransformFillBar progressBar = new();
    private readonly ReadyMark ready;

    public BattleChestView()
    {
        var infoButton = new RoundButton { Symbol = "Info", Radius = 40, Place = Place.At(Spot.TOP_LEFT, 40, 40) };
        var bar = new ProgressBar { Place = Place.Bottom(70, 70, 180, 70), Behaviours = [progressBar] };
        Children =
        [
            new LightRays { Place = Place.At(Spot.CENTRE, 0, -70, 660, 660) }, glow, tokenParticles,
            new Caption
            {
                Text = Localization.Say(LocKey.CHEST_BATTLE), Format = TextStyle.PANEL_TITLE.Centred, Place = Place.Top(90, 130, 34, 130),
            },
            battleChestButton, bar, freeTokensButton, freeTokensVipButton, infoButton,
        ];
        // The pulse acts on the bar, not on the chest, and is played by the token fly-in when a
        // token arrives.
        tokenPulseAnimController = bar.SceneObject.Add(new AnimController { animations = { Motion.Pulse(bar.Transform) } });
        ready = new ReadyMark(this, battleChestButton);
        freeTokensVipButton.AddChild(new SymbolImage { Symbol = "Crown", Place = Place.At(Spot.LEFT, 36, 0, 64, 64) });

        battleChestButton.onClick += ButtonClick_BattleChest;
        freeTokensButton.onClick += ButtonClick_FreeTokens;
        freeTokensVipButton.onClick += ButtonClick_FreeTokens;
        infoButton.onClick += ButtonClick_ShowInfo;
    }

    public Transform ChestTransform => battleChestButton.Transform;

    /// <summary>The visible one of the two buttons.</summary>
    public EmberButton FreeTokensButton => freeTokensVipButton.Active ? freeTokensVipButton : freeTokensButton;

    private static UserInfo User => InformationController.Instance.UserInfo;

    public void BindController(Action openBattleChest, Action getFreeTokens, Action showInfo)
    {
        OnOpenBattleChest.SetListener(openBattleChest);
        OnGetFreeTokens.SetListener(getFreeTokens);
        OnShowInfo.SetListener(showInfo);
    }

    public void ButtonClick_BattleChest() => OnOpenBattleChest.Invoke();

    public void ButtonClick_FreeTokens() => OnGetFreeTokens.Invoke();

    public void ButtonClick_ShowInfo() => OnShowInfo.Invoke();

    /// <summary>Leaves out the tokens from the last match, which are added by their animation.</summary>
    public void UpdateUI()
    {
        Active = true;
        // A chest type without a closed picture is shown as a silver chest.
        battleChestButton.Sprite = User.economyInfo.currentBattleChestType.GetSpriteClosed() ?? ChestType.BATTLE_SILVER.GetSpriteClosed();
        // With 150 tokens in the record and 20 from the last match, this shows 130. Without a last
        // match nothing is taken off.
        ShowTokens(User.economyInfo.battleChestTokens - (LastMatch.Result?.tokenGain.chestTokensEarned ?? 0));
        UpdateFreeTokensView();
    }

    /// <summary>Tutorial chests need no tokens, so they are always shown as full.</summary>
    public void ShowTokens(int tokens)
    {
        // The number passed in is replaced, so a fly-in that counts up during a tutorial chest
        // leaves the bar full.
        if (BattleChest.TutorialChestId is not null)
            tokens = BattleChest.TokensRequired;
        progressBar.FillAmount(tokens, BattleChest.TokensRequired, showCeiling: true);

        bool isFull = tokens >= BattleChest.TokensRequired;
        glow.Active = isFull;
        ready.Show(isFull);
    }

    /// <summary>If there are no free tokens now, the button looks disabled, but can be clicked to see the reason.</summary>
    public void UpdateFreeTokensView()
    {
        // The timer can call this when nobody is signed in, and then the buttons stay as they are.
        if (InformationController.SignedInUser is not { } user)
            return;

        GameData gameData = InformationController.Instance.GameData;
        bool isVip = user.economyInfo.vipSubscriptionActive.Value;
        bool hasTokens = BattleChest.TutorialChestId is null;
        // These are the same three conditions for which HomeChests gives a reason when the button
        // is clicked. A change to one of them is needed in both places.
        bool canClaim = user.HasPlayedMatchForFreeTokens() && !user.AreFreeTokensInCooldown()
            && user.economyInfo.battleChestTokens < gameData.battleChestTokenLimit;

        // Set both Active values before FreeTokensButton is used below, since that property picks
        // the button by them.
        freeTokensVipButton.Active = hasTokens && isVip;
        freeTokensButton.Active = hasTokens && !isVip && RewardedAdController.CanOffer(AnalyticsController.FREE_TOKENS);
        // A VIP needs no video, so the ad controller is only asked for other players.
        bool canPay = isVip || AdController.Instance.IsRewardedVideoAvailable(out _, out _);
        ButtonKind kind = canClaim && canPay ? ButtonKind.VERDIGRIS : ButtonKind.IRON;
        // This runs every second, so the kind is set only when it has changed.
        if (FreeTokensButton.Kind != kind)
            FreeTokensButton.Kind = kind;
        FreeTokensButton.Text = Localization.Prepare(Formats.Write($"<sprite name=\"video\"> +{gameData.freeTokensAmount}"));
    }

    protected override void OnEnable()
    {
        WhileEnabled.Listen(User.economyInfo.vipSubscriptionActive.OnValueChanged, UpdateFreeTokensView);
        // A cooldown ends and a video becomes available without a signal to this view, so the
        // state is checked again every second.
        StartRoutine(Routines.Every(1, UpdateFreeTokensView));
    }

    private static EmberButton FreeTokens() => new() { TextSize = 56, Place = Place.Bottom(104, 70, 46, 70) };
}
