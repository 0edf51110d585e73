/*
 * Lays out the header for the training phase and shows the values it is given. The constructor
 * builds the widgets once; afterwards UpdateUI sets name and avatar from the account, and
 * UpdateTraining sets the progress, independently of each other. The buttons are public and get no
 * click handlers here.
 */
namespace EmberAndOath.Client;

/// <summary>The header during the training matches, with the player's name and progress, and the few buttons that are already available.</summary>
public sealed class OnboardingHeaderView : Widget
{
    public readonly RoundButton profileButton = new() { Symbol = "User" }, settingsButton = new() { Symbol = "Settings" };
    public readonly RoundButton chatButton = new() { Symbol = "Chat", Children = [new ChatBadge(), new CallMark()] };

    private readonly AvatarHexagon avatarView = new() { Size = 236, Place = Place.At(Spot.TOP_LEFT, 40, 36) };
    private readonly Caption aliasLabel = new() { Format = TextStyle.Display(76), Place = Place.Top(96, 220, 12, 60) };
    private readonly ProgressBar progressBar = new() { Place = Place.At(Spot.BOTTOM_LEFT, 340, 30, 670, 56) };

    public OnboardingHeaderView()
    {
        Touchable = false;
        Place = Place.Top(300);
        var medal = new Image { Sprite = Artwork.Medal(null), KeepsAspect = true, Place = Place.At(Spot.BOTTOM_LEFT, 220, 12, 96, 96) };
        // The avatar ends at 40 + 236 = 276 and overlaps the panel, which starts at 130. The name
        // and medal begin 220 inside the panel, at 350, to stay clear of it.
        Children =
        [
            new Panel { Bite = 34, Place = Place.At(Spot.TOP_LEFT, 130, 56, 1080, 200), Children = [aliasLabel, medal, progressBar] },
            avatarView,
            new Row
            {
                Place = Place.At(Spot.TOP_RIGHT, 96, 64, 600, 132), Along = Align.END, Spacing = 32,
                Children = [profileButton, chatButton, settingsButton],
            },
        ];
    }

    public void UpdateUI(AccountInfo account)
    {
        avatarView.Show(account);
        avatarView.Frame = account.frameType.Value;
        aliasLabel.Written = account.alias.Value ?? "";
    }

    public void UpdateTraining(int wins, int trainingMatches)
    {
        // The cast avoids integer division, which would give 0 until the last win: 1 of 2 must
        // give 0.5. The number of matches must be above 0.
        progressBar.Share = (float)wins / trainingMatches;
        progressBar.Text = Formats.Write($"{wins} / {trainingMatches}");
    }
}
