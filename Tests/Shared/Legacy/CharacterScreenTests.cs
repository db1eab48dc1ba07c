/*
 * Tries out three parts of the older interface: the screen on which the player dresses, a button
 * of the inventory and a button for upgrades. Each test builds the objects it needs and works them
 * by clicks or direct calls, with steps in between where components have to start or finish. Small
 * nested components take the place of the home canvas and the inventory menu and record what they
 * are told. Disposing fails the test if an error was logged.
 */
namespace Quandrel.Tests.Shared.Legacy;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;
using Xunit;

public sealed class CharacterScreenTests : IDisposable
{
    private readonly World world = new();

    public void Dispose()
    {
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }

    [Fact]
    public void The_player_stands_on_the_screen_while_he_dresses_and_then_where_he_was()
    {
        var (home, bend) = (new HomeScreens(), new CurveOffset { m_curveValues = new(3, 0) });
        SceneObject[] all = [OlderPurse.Build(), OlderPlayer.Build(new(4, 0, 0)), OlderWardrobe.Build(), new("Home") { home, bend }];
        foreach (var one in all) Scenes.Active.Add(one);
        world.Step(2);
        var (screen, look) = (CharacterScreen.Instance!, Manager.instance!.characterVisuals!);
        // Remembered before the screen borrows the figure, because closing has to hang it under
        // this same parent again.
        var place = look.Object.Parent;
        screen.Enable();
        world.Step(2);
        // While the screen is open the figure hangs below a canvas, on layer 5, and the world is
        // straight although the bend asks for 3.
        Assert.Equal((true, 0f, 5), (look.Object.GetInParents<Canvas>() != null, CurvedWorld.Current.CurvedX, look.Object.Layer));
        Assert.Equal(look.pallette.PropsPlain.Length + 1, screen.propList.Object.Children.Count);

        Choose(screen.propList, 2);
        // A prop chosen while the screen is open has to take over layer 5 too; after closing it is
        // back on 0.
        Assert.Equal(5, look.prop!.Layer);
        screen.LoadCharacterList();
        world.Step();
        Choose(screen.characterList, 1);
        // Changing the character keeps the prop: index 2 was chosen before and still holds for the
        // new figure.
        Assert.Equal(("Character Girl", 2), (look.character!.Name, look.propIndex));

        screen.Disable();
        world.Step(2);
        Assert.Same(place, look.Object.Parent);
        // X is 4 because the player was built there, and the bend of 3 is back.
        Assert.Equal((4f, 3f, 0, 1f), (look.Transform.Position.X, CurvedWorld.Current.CurvedX, look.prop!.Layer, home.Shown));

        // Closing must bring back the bend only where it is switched on. Here it is off before the
        // screen opens, so the result is 0 and not 3.
        bend.CurveEnabled = false;      // in a room
        screen.Enable();
        screen.Disable();
        world.Step(2);
        Assert.Equal(0, CurvedWorld.Current.CurvedX);
    }

    [Fact]
    public void The_last_of_its_kind_takes_the_button_with_it()
    {
        var menu = new Drawer();
        var button = new InventoryButton { id = "Sand", block = true, amount = 2, amountText = new Label("", Theme.Plain(30)) };
        menu.buttonList.Add(button);
        Scenes.Active.Add(new SceneObject("Menu", Canvas.NewRect())
        {
            new Canvas(), menu, new SceneObject("Sand", RectTransform.Fill()) { button, button.amountText }
        });
        world.Step();
        button.DecreaseAmount(removeFromPack: false);
        Assert.Equal("1", button.amountText.Text);
        // The amount goes from 2 to 1 above, which only changes the label. From 1 to 0 the button
        // leaves the list and is destroyed, and its id is reported to the menu.
        button.DecreaseAmount(removeFromPack: true);
        world.Step();
        Assert.True(button.IsDestroyed);
        Assert.Equal((0, "Sand"), (menu.buttonList.Count, menu.TakenOut));
    }

    [Fact]
    public void What_costs_nothing_is_not_shown_and_keeps_nobody_from_buying()
    {
        Label Text() => new("", Theme.Plain(30));
        var upgrade = new UpgradeButton
        {
            _button = new(), _currentValue = Text(), _upgradedValue = Text(), _requiredResourcesIndex = [Text(), Text()]
        };
        // Each label has an object of its own, so that a price can be hidden by switching off that
        // object.
        SceneObject[] prices = [new("Wood", RectTransform.Fill()) { upgrade._requiredResourcesIndex[0] },
            new("Stone", RectTransform.Fill()) { upgrade._requiredResourcesIndex[1] }];
        // A price of 5 with 7 at hand can be paid. The second price is left at its default, costs
        // nothing, and so must be hidden without locking the button.
        upgrade.Token.RequiredResources[0] = UpgradeButton.CheckResource(5, 7);
        upgrade.UpdateValues(upgrade.Token);
        Assert.Equal((true, true, false, "5"),
            (upgrade.Button.Interactable, prices[0].ActiveSelf, prices[1].ActiveSelf, upgrade._requiredResourcesIndex[0].Text));
        // With 4 at hand for a price of 5 the button locks and that price turns red, although the
        // first can still be paid.
        upgrade.Token.RequiredResources[1] = UpgradeButton.CheckResource(5, 4);
        upgrade.UpdateValues(upgrade.Token);
        Assert.Equal((false, new Rgba(255, 0, 0)), (upgrade.Button.Interactable, upgrade._requiredResourcesIndex[1].TextColour));
    }

    private void Choose(Transform list, int index)
    {
        // Picks by position among the children, so the list must be filled before; the step lets
        // the click take effect.
        list.Object.Children[index].Require<Button>().Click();
        world.Step();
    }

    private sealed class HomeScreens : Component, IHomeCanvas
    {
        public float Shown { get; private set; } = 1;

        public void FadeOffCanvas(float time) => Shown = 0;

        public void FadeInCanvas(float time) => Shown = 1;
    }

    private sealed class Drawer : Component, IInventoryMenu
    {
        public string? TakenOut { get; private set; }
        public InventoryButton? selectedButton { get; set; }
        public List<InventoryButton> buttonList { get; } = [];

        /// <summary>
        /// Only notes the id and leaves buttonList alone, so an emptied list is not this method's
        /// doing.
        /// </summary>
        public void RemoveResourceByID(string resourceID) => TakenOut = resourceID;
    }
}
