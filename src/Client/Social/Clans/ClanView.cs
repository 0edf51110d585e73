/*
 * Holds the clan screen's widgets, which ClanLayout assigns while it builds, and passes loading
 * states and errors on to the spinner.
 */
namespace EmberAndOath.Client;

public sealed class ClanView : View
{
    public SideTabs tabs = null!;
    public Box room = null!;
    public Spinner spinner = null!;
    public Stage createClanButtonGo = null!;
    public EmberButton createClanButton = null!;

    public void ShowLoading() => spinner.Show();

    public void ShowLoadingError(LocKey error, Action retry) => spinner.ShowError(error, retry);

    public void HideLoading() => spinner.Hide();
}
