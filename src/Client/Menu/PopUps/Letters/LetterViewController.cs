using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows messages to the player until the server has confirmed that they were read. The answer may contain a gift.</summary>
public abstract class LetterViewController<TLetter>() : UIModalViewController<LetterView>(LetterView.Build), IHomePopUp where TLetter : class
{
    /// <summary>The ids of messages whose confirmation has failed. They are shown again when the menu is loaded the next time.</summary>
    private readonly HashSet<object> failed = [];

    private TLetter? letter;
    private bool isDismissed;

    protected abstract IEnumerable<TLetter> Unread { get; }

    private TLetter? Next => Unread.FirstOrDefault(each => !failed.Contains(IdOf(each)));

    public bool ShouldShow() => Next is not null;

    public override void Open()
    {
        base.Open();
        isDismissed = false;
        letter = Next;
        if (letter is not null)
            Show(letter);
    }

    /// <summary>Counts as reading the message. If it were only closed, it would be shown again.</summary>
    public override void HandleNavigationBack() => ButtonClick_Dismiss();

    public void ButtonClick_Dismiss()
    {
        if (letter is not { } read || isDismissed)
        {
            Close();
            return;
        }

        CallServer(call => Dismiss(read, (result, reward) =>
        {
            if (call.SucceededOrOfferRetry(result, cancel: () => GiveUp(read)))
                Receive(read, reward?.IsEmpty() == false ? reward : null, call.IsWanted);
        }));
    }

    protected override void Connect() => view.dismissButton.onClick += ButtonClick_Dismiss;

    protected abstract object IdOf(TLetter each);

    protected abstract void Show(TLetter shown);

    protected abstract void Dismiss(TLetter read, Action<UserModuleResult, RewardInfo?> callback);

    protected abstract void MarkAsRead(TLetter read);

    private void GiveUp(TLetter read)
    {
        failed.Add(IdOf(read));
        Close();
    }

    private void Receive(TLetter read, RewardInfo? reward, bool isShown)
    {
        isDismissed = true;
        MarkAsRead(read);
        if (reward is not null)
            InformationController.Instance.UserInfo.AddReward(reward);
        if (isShown)
            StartRoutine(CloseAfter(reward));
    }

    private IEnumerator CloseAfter(RewardInfo? reward)
    {
        if (reward is not null)
            yield return Claims.ShowChest(reward, this);

        Close();
    }
}
