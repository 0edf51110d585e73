/*
 * Lets the player assign new keys to shortcuts. A click on a row's button leads to BeginCapture,
 * which switches the hotkeys off, takes the focus and starts the routine Capture. That routine
 * checks the typed keys frame by frame until it finds a free one, then stores it through the row's
 * event and SelectHotkey. Every way out, be it a key, the back key or closing the page, passes
 * through EndCapture, which restores the hotkeys and the rows.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The tab with the shortcuts. While the player is asked for a new key, the back key only cancels that.</summary>
public sealed class SettingShortcutViewController() : UIViewController<SettingShortcutView>(SettingShortcutLayout.Build), INavigatable
{
    private bool waitingForInput;

    private static HotkeysController Hotkeys => HotkeysController.Instance;

    public override void Open()
    {
        base.Open();
        view.UpdateUI(Hotkeys.GetHotkeys());
        // Closing the page in the middle of a capture must not leave the hotkeys switched off.
        WhileOpen.AtEnd(EndCapture);
    }

    public void SelectHotkey(HotkeyType type, Key key) => Hotkeys.UpdateHotkey(type, key);

    public void HandleNavigationBack()
    {
        // Comes first because it gives up the focus; otherwise GoBack would find this controller
        // still in front.
        EndCapture();
        if (!Pointers.Input.WasReleased(Key.ESCAPE))
            UIFocusController.Instance.GoBack();   // it wasn't the key but the close button, which closes the settings
    }

    protected override void Connect() => view.OnNewItem += item =>
    {
        item.OnChangeKey += () => BeginCapture(item);
        item.OnChangeHotkey += SelectHotkey;
    };

    private void BeginCapture(ShortcutItem item)
    {
        // Ends a capture begun from another row and resets that row's text. The new row asks for
        // its key only after this method returns, so the reset doesn't wipe its prompt.
        EndCapture();
        waitingForInput = true;
        Hotkeys.DisabledHotkey();
        UIFocusController.Instance.Push(this);
        StartRoutine(Capture(item));
    }

    private IEnumerator Capture(ShortcutItem item)
    {
        Key pressedKey;
        do
        {
            yield return null;   // skips the frame in which a key may have pressed the button
            pressedKey = FindFreeKey();
        }
        while (pressedKey == Key.NONE);

        item.TakeKey(pressedKey);
        SoundController.Instance.PlayClip(SFX.BUTTON_2);
        // Must stay last, as it stops the very routine that is running here. It also refreshes the
        // rows, which then show the key just stored.
        EndCapture();
    }

    /// <summary>
    /// Gives the last free key typed in this frame, or NONE, which keeps the capture waiting. If A
    /// is taken and B and C are free, typing all three at once gives C.
    /// </summary>
    private Key FindFreeKey()
    {
        Key free = Key.NONE;
        // Repeats are left out, so a key that is still held down doesn't count as a choice.
        foreach (Key key in Pointers.Input.Typed.OfType<KeyTyped>().Where(typed => !typed.IsRepeat).Select(typed => typed.Key))
        {
            // A used key only changes the remark. Escape brings back the usual hint, since it
            // cancels instead of being chosen.
            if (Hotkeys.IsKeyUsed(key))
                view.remark.Text = Localization.Say(key == Key.ESCAPE ? LocKey.HOTKEY_HINT : LocKey.HOTKEY_IS_TAKEN);
            else
                free = key;
        }

        return free;
    }

    private void EndCapture()
    {
        // May be called at any time: without a capture, or once the hotkeys are gone, there is
        // nothing to restore.
        if (!waitingForInput || !HotkeysController.HasInstance)
            return;

        waitingForInput = false;
        StopAllRoutines();
        Hotkeys.hotkeyAvailable = true;
        if (UIFocusController.HasInstance)
            UIFocusController.Instance.Remove(this);
        view.UpdateUI(Hotkeys.GetHotkeys());
    }
}
