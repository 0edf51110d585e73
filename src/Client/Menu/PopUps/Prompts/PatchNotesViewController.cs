namespace EmberAndOath.Client;

/// <summary>Shows what is new, once per version.</summary>
public sealed class PatchNotesViewController() : UIModalViewController<PatchNotesView>(PatchNotesView.Build), IHomePopUp
{
    /// <summary>New accounts don't see the notes of their first version, since everything is new to them.</summary>
    public bool ShouldShow()
    {
        bool isNewAccount = InformationController.SignedInUser?.accountInfo.protocolVersion == Constants.PROTOCOL_VERSION;
        if (isNewAccount && !PersistentData.HasKey(Variables.LAST_PATCH_NOTES_SHOWN))
            MarkAsShown();
        return PersistentData.GetString(Variables.LAST_PATCH_NOTES_SHOWN, null) != VersionUtils.ApplicationVersion;
    }

    public override void Open()
    {
        base.Open();
        MarkAsShown();
    }

    protected override void Connect() => view.continueButton.onClick += Close;

    private static void MarkAsShown()
    {
        PersistentData.SetString(Variables.LAST_PATCH_NOTES_SHOWN, VersionUtils.ApplicationVersion);
        PersistentData.Save();
    }
}
