/*
 * Turns drags, arrow keys, typed digits and taps into one chosen number between minTroops and
 * maxTroops, and passes it to the callbacks given to Open. Page p of scrollSnap stands for
 * minTroops + p, and Amount is read from the page where the wheel will stop. Drags arrive through
 * Roll, keys through Update and Type, jumps through Select, and they end in Follow, which reports
 * a number only when it differs from amountInView. Confirm, cancel and remove call their callback
 * and leave the wheel open, so the owner must call Close.
 */
using System.Globalization;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// A wheel to choose a number of troops by dragging, turning, tapping or typing. It only reports what the player does: it stays open
/// until <see cref="Close"/> is called.
/// </summary>
public sealed class TroopAmountSelectorController : View, INavigatable
{
    private const int NOTHING = -1, HAND_ORDER = 1001;

    /// <summary>Seconds between two typed digits after which the second one begins a new number.</summary>
    private const float TYPING_PAUSE = 1.2f;

    public PageSnap scrollSnap = null!;
    public ScrollView scrollView = null!;
    public Row numbers = null!;
    public WheelStrip strip = null!;
    public WheelMark mark = null!;
    public Seal confirmButton = null!;
    public RoundButton cancelButton = null!, removeButton = null!;
    public RectTransform selectorTransform = null!;

    /// <summary>Raised when it opens or closes.</summary>
    public Signal OpenChanged = new();

    /// <summary>
    /// The index is the page: item i shows minTroops + i. The list grows to the widest range shown
    /// so far and is used again by later ones.
    /// </summary>
    private readonly List<WheelSelectorTroopItem> optionItemList = [];
    /// <summary>
    /// These are null until the first Open, so whatever calls them tests IsOpen first.
    /// </summary>
    private Action<int> reportAmount = null!, confirm = null!;
    private Action cancel = null!;
    private Action? remove;
    /// <summary>
    /// amountInView is the number last reported; NOTHING means that none has been reported since
    /// Open.
    /// </summary>
    private int minTroops, maxTroops, guideUserTroops = NOTHING, amountInView;
    private string typed = "";
    private float typedAt;

    public bool IsOpen { get; private set; }

    /// <summary>
    /// Test this before reading Amount: Math.Clamp throws when its lower limit exceeds its upper
    /// one.
    /// </summary>
    private bool IsEmpty => maxTroops < minTroops;

    private bool IsGuided => guideUserTroops != NOTHING;

    /// <summary>
    /// Keys count only while the wheel is the last thing opened for navigation and no input field
    /// has the focus, so that digits typed elsewhere don't turn it. Without a focus controller they
    /// are accepted.
    /// </summary>
    private bool HasKeyboard =>
        UIFocusController.Instance is not { } focus || (ReferenceEquals(focus.GetLastNavigatable(), this) && !focus.IsInputFieldFocused());

    // While the wheel turns, this is the number at which it will stop.
    private int Amount => Math.Clamp(minTroops + scrollSnap.Destination, minTroops, maxTroops);

    public static TroopAmountSelectorController Build(SceneObject parent)
    {
        // The wheel comes first because the layout writes the controls into its fields. They are
        // all set before AddChild puts the result into the scene, and Awake needs them.
        var wheel = new TroopAmountSelectorController();
        parent.AddChild(TroopAmountSelectorLayout.Build(wheel));
        return wheel;
    }

    /// <param name="highlightTroops">An amount to point out; -1 for none.</param>
    /// <param name="OnRemove">Null hides the button that removes the action.</param>
    public void Open(int minTroops, int maxTroops, int highlightTroops,
        Action<int> OnItemChange, Action<int> OnConfirm, Action OnCancel, Action? OnRemove)
    {
        (this.minTroops, this.maxTroops) = (minTroops, maxTroops);
        reportAmount = OnItemChange;
        confirm = OnConfirm;
        cancel = OnCancel;
        remove = OnRemove;
        // This must come before Select, because Follow ignores a closed wheel and the first amount
        // would go unreported.
        IsOpen = true;
        GuideUserToSelect(NOTHING);
        // Forgetting the last number makes Follow report the first one even if it equals that of
        // the previous opening, and without a tick.
        amountInView = NOTHING;
        typed = "";
        Show();
        removeButton.Active = OnRemove is not null;
        confirmButton.Interactable = !IsEmpty;
        // The numbers are prepared for the new range before Select jumps to the greatest of them.
        ShowNumbers(highlightTroops);
        Select(maxTroops);
        UIFocusController.Instance?.Push(this);
        OpenChanged.Invoke();
    }

    public void Close()
    {
        // A second call does nothing, so OpenChanged is raised once for each closing.
        if (!IsOpen)
            return;

        // From here on Follow returns at once, so a wheel that is still rolling reports nothing
        // more.
        IsOpen = false;
        // The hand is a shared instance, so it is hidden only if this wheel was using it.
        if (IsGuided)
            HandIndicatorViewController.Instance.Hide();
        UIFocusController.Instance?.Remove(this);
        Hide(null);
        OpenChanged.Invoke();
    }

    /// <summary>Jumps to an amount without turning.</summary>
    public void Select(int troops)
    {
        // Pages count from 0: with a minimum of 3, the amount 5 is page 2. Follow then reports the
        // new amount at once, and a further call for the same amount has no effect.
        scrollSnap.GoTo(troops - minTroops, isImmediate: true);
        Follow();
    }

    /// <summary>From now on only this amount can be confirmed, and a hand points at the button. -1 allows all amounts.</summary>
    public void GuideUserToSelect(int troops)
    {
        // Set before Select, or Follow would compare the new amount with the previous guide and
        // turn back to that. The amount has to lie within the range, since Amount never leaves it
        // and confirming requires the two to be equal.
        guideUserTroops = troops;
        cancelButton.Interactable = !IsGuided;
        removeButton.Interactable = !IsGuided;
        if (!IsGuided)
            return;

        Select(troops);
        HandIndicatorViewController.Instance.PointFingerOn(confirmButton.SceneObject, HandDirection.RIGHT_HORIZONTAL, Vector2.Zero,
            HAND_ORDER, follow: true);
    }

    public void ButtonClick_Confirm()
    {
        // Amount is where the wheel will stop, so a player can confirm while it is still turning.
        if (IsOpen && !IsEmpty && (!IsGuided || Amount == guideUserTroops))
            confirm(Amount);
    }

    public void ButtonClick_Cancel()
    {
        if (IsOpen && !IsGuided)
            cancel();
    }

    public void ButtonClick_Remove()
    {
        if (IsOpen && !IsGuided)
            remove?.Invoke();
    }

    /// <summary>Jumps to a typed number. Text that isn't a number counts as 1.</summary>
    public void TextUpdated(string text)
    {
        Log.Info("#Edit text");
        // NumberStyles.None accepts digits only, so a sign, a space, an empty text or a number too
        // big for an int gives 1. Only the upper limit is applied here; Amount takes care of the
        // lower one. With a range of 3 to 20, "45" selects 20 and "1" ends up as 3.
        int troops = Math.Min(int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 1, maxTroops);
        Log.Info($"#Edit text: {troops}");
        Select(troops);
    }

    /// <summary>
    /// Navigating back is the same as cancelling, so it is ignored while the player is guided.
    /// </summary>
    public void HandleNavigationBack() => ButtonClick_Cancel();

    protected override void Awake()
    {
        confirmButton.onClick += ButtonClick_Confirm;
        cancelButton.onClick += ButtonClick_Cancel;
        removeButton.onClick += ButtonClick_Remove;
        scrollView.onScrolled += Roll;
    }

    protected override void Update()
    {
        if (!IsOpen || IsEmpty || !HasKeyboard)
            return;

        foreach (Typing typing in Pointers.Input.Typed)
        {
            // IsOpen is tested again for each key, because an earlier one may have been Enter, and
            // the confirm callback may have closed the wheel.
            if (typing is KeyTyped key && IsOpen)
                Type(key);
        }
    }

    /// <summary>
    /// A wheel can be destroyed while it is open, without a call of Close.
    /// </summary>
    protected override void OnDestroy() => UIFocusController.Instance?.Remove(this);

    // Whoever has changed the number confirms it with Enter, even if Tab had led to another button before.
    private static void LeaveButtons() => Pointers.Focus(null);

    private void ShowNumbers(int highlighted)
    {
        // An empty range can give a negative count, such as 1 - 3 + 1 = -1, which becomes 0 and
        // hides all items.
        int count = Math.Max(0, maxTroops - minTroops + 1);
        while (optionItemList.Count < count)
        {
            // Declared inside the loop, so each item's handler keeps its own page. It stays right
            // for later ranges because items never change their place in the list.
            int page = optionItemList.Count;
            WheelSelectorTroopItem item = numbers.AddChild(new WheelSelectorTroopItem());
            item.onClick += () => TurnTo(page);
            optionItemList.Add(item);
        }

        // After a range of 1 to 5, a range of 3 to 4 relabels the first two items as 3 and 4 and
        // hides the other three.
        for (int i = 0; i < optionItemList.Count; i++)
        {
            optionItemList[i].Active = i < count;
            if (i < count)
                optionItemList[i].Initialize(minTroops + i, minTroops + i == highlighted);
        }

        // The width has to follow the count, and the row is arranged at once because Open jumps to
        // a page right after this.
        numbers.Width = numbers.Padding.Left + numbers.Padding.Right + count * WheelStrip.STEP;
        LayoutPass.ArrangeNow(numbers);
        // This stays visible only for an empty range; otherwise the first Follow replaces it.
        mark.Text = "0";
    }

    private void Type(KeyTyped key)
    {
        // Arrows count from the destination, so quick presses add up, and holding one keeps
        // turning the wheel. Digits and Enter ignore key repeats. Enter doesn't confirm while a
        // button visibly has the focus.
        if (key.Key is Key.LEFT or Key.DOWN)
            TurnTo(scrollSnap.Destination - 1);
        else if (key.Key is Key.RIGHT or Key.UP)
            TurnTo(scrollSnap.Destination + 1);
        else if (key is { Key: >= Key.DIGIT_0 and <= Key.DIGIT_9, IsRepeat: false })
            AddDigit(key.Key - Key.DIGIT_0);
        else if (key is { Key: Key.ENTER, IsRepeat: false } && !(Pointers.ShowsFocus && Pointers.Focused != null))
            ButtonClick_Confirm();
    }

    private void AddDigit(int digit)
    {
        // Follow drops the focus only when the number changes, but a digit can leave it as it was,
        // for example 9 when the wheel already stands at a maximum of 5.
        LeaveButtons();
        // "1" and then "2" gives 12 within the pause, but 2 after it. Each digit starts the pause
        // anew.
        if (GameTime.RealNow - typedAt > TYPING_PAUSE)
            typed = "";
        typedAt = GameTime.RealNow;
        typed += digit;
        TextUpdated(typed);
    }

    /// <summary>
    /// An arrow key at either end asks for a page outside the range. Amount is clamped, so Follow
    /// sees no change and reports nothing.
    /// </summary>
    private void TurnTo(int page)
    {
        scrollSnap.GoTo(page);
        Follow();
    }

    private void Roll(Vector2 scrolled)
    {
        strip.Roll = scrolled.X;
        // The page in the middle, with a fraction while the wheel is between two numbers. At 10.4,
        // items 5 to 15 are updated, and item 11 gets 0.6, which it rounds to 0.5. Items cap their
        // distance at 4, so those farther away would all look alike.
        float middle = scrolled.X / WheelStrip.STEP;
        for (int i = Math.Max(0, (int)middle - 5); i < Math.Min(optionItemList.Count, middle + 5); i++)
            optionItemList[i].Steps = MathF.Abs(i - middle);
        Follow();
    }

    private void Follow()
    {
        if (!IsOpen || IsEmpty)
            return;

        // While guided, any other number is turned back without a report, so the owner hears only
        // of the guided one.
        if (IsGuided && Amount != guideUserTroops)
        {
            scrollSnap.GoTo(guideUserTroops - minTroops);
            return;
        }

        // Roll calls this for each scroll movement, so most calls end here.
        if (amountInView == Amount)
            return;

        // The first number after Open is set by the wheel and not by the player, so it makes no
        // sound and leaves the focus alone.
        if (amountInView != NOTHING)
        {
            SoundController.Instance.PlayClip(SFX.WHEEL_TICK);
            LeaveButtons();
        }

        // Stored before the callback runs, so that a callback which selects the same amount again
        // causes no second report.
        amountInView = Amount;
        mark.Text = Formats.Number(amountInView);
        reportAmount(amountInView);
    }
}
