/*
 * Registers console commands that switch the menu's bundle offers on and off, show the rating
 * popup and run the start flow. AddBundle makes a pair of commands from one name, such as
 * disableBasicBundle and enableBasicBundle, and Add ties each command to the life of the menu.
 */
namespace EmberAndOath.Client;

/// <summary>The commands that the console has while the menu is loaded.</summary>
public sealed class MenuCommands : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        AddBundle("StarterBundle", "starter bundle", () => StoreProductType.BUNDLE_STARTER, MenuPopUp.STARTER_BUNDLE);
        AddBundle("BasicBundle", "basic bundle", () => StoreProductType.BUNDLE_BASIC, MenuPopUp.BASIC_BUNDLE);
        // Bundles are passed as functions because this type depends on the user's economy info,
        // which is read only when the command runs.
        AddBundle("UnlockCardBundle", "unlock card bundle",
            () => InformationController.Instance.UserInfo.economyInfo.GetUnlockCardBundleProductType(), MenuPopUp.UNLOCK_CARD_BUNDLE);
        Add("showRateMe", "show the rate me popup", () => Screens.Get<RateMeViewController>().ShowNativeRateMe());
        Add("startFlow", "run the start flow", menu.StartFlow);

        void AddBundle(string name, string words, Func<StoreProductType> bundle, MenuPopUp offer)
        {
            Add($"disable{name}", $"disable the {words}", () => menu.DisableBundle(bundle()));
            Add($"enable{name}", $"enable the {words}", () =>
            {
                menu.EnableBundle(bundle());
                menu.popUps.Show(offer, menu);
            });
        }

        void Add(string name, string description, Action run)
        {
            GameConsole console = GameConsole.Instance;
            console.AddCommand(new CommandBuilder(name, description).Callback((_, _) => run()).Build());
            // The callbacks hold on to this menu, so they have to go with it. That also frees the
            // name for the next menu, as AddCommand refuses duplicates.
            menu.WhileAlive.AtEnd(() => console.RemoveCommand(name));
        }
    }
}
