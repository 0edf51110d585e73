/*
 * Puts a question about a purchase on a canvas of its own and hands the answer to a callback as
 * true or false. Ask builds the dialog, gives it the focus and shows it. Both buttons and back
 * navigation end in Decide, which gives the focus back, reports the answer and takes the dialog
 * down.
 */
namespace EmberAndOath.Local;

/// <summary>Shown in place of the store's payment dialog, over the whole game.</summary>
public sealed class PretendPayment : View, INavigatable
{
    private const int OVER_THE_OVERLAYS = 2000;
    private const string TITLE = "Pretend store";

    public readonly EmberButton payButton = new() { Kind = ButtonKind.VERDIGRIS, Width = 640, Height = 168 };
    public readonly EmberButton cancelButton = new() { Text = "Cancel", Kind = ButtonKind.IRON, Width = 640, Height = 168 };

    private Action<bool>? decided;

    public static void Ask(string productId, string price, Action<bool> decided)
    {
        // The price is put in as it comes, so "$4.99" becomes "Pay $4.99".
        var question = new PretendPayment { decided = decided, payButton = { Text = $"Pay {price}" } };
        UIManager.Instance.SceneObject.Parent!.AddChild(new Canvas(TITLE, OVER_THE_OVERLAYS)).AddChild(new Modal(question)
        {
            Title = TITLE, CanClose = false, PanelWidth = ModalPanel.ALERT,
            Content =
            [
                new Caption { Text = "This is only pretend: no money is taken.", Format = TextStyle.MESSAGE.Centred },
                new Caption { Text = productId, Format = TextStyle.LEAD.In(Palette.TEXT_FAINT).Centred },
                new Row { Along = Align.CENTRE, Spacing = 80, Children = [question.cancelButton, question.payButton] },
            ],
        });
        question.payButton.onClick += () => question.Decide(pays: true);
        question.cancelButton.onClick += question.HandleNavigationBack;
        UIFocusController.Instance.Push(question);
        question.Show();
    }

    public void HandleNavigationBack() => Decide(pays: false);

    /// <summary>
    /// The callback is forgotten once it has run, so a later call finds null and reports no second
    /// answer.
    /// </summary>
    private void Decide(bool pays)
    {
        UIFocusController.Instance.Remove(this);
        decided?.Invoke(pays);
        decided = null;
        SceneObject.Parent!.Destroy();
    }
}
