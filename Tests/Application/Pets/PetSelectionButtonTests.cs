/*
 * Checks how pets and hats are prepared for the UI: the selection button that shows a pet, and the
 * scaling and raising of models placed in the interface. The first test loads real content, so the
 * pets' assets are registered in the constructor, after the field initializer has made the world.
 * The second builds small scene objects by hand and compares their transforms before and after the
 * setup calls.
 */
namespace Quandrel.Tests.Application.Pets;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.Hats;
using Quandrel.Application.Pets;
using Quandrel.Runtime;
using Xunit;

public sealed class PetSelectionButtonTests : IDisposable
{
    private readonly World world = new();

    public PetSelectionButtonTests() => new PetsContent().Register();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_button_shows_its_pet_its_marks_and_tells_of_clicks()
    {
        using var config = Assets.Load<PetConfig>("Cat");
        using var instance = Assets.Instantiate("PetSelectionButton");
        var button = instance.Object.Require<PetSelectionButton>();
        int clicks = 0;
        button.Click += () => clicks++;
        button.Setup(config.Result, isNew: false);
        button.SetSelectedState(true);
        button._button.Click();
        Assert.Equal((1, false, true), (clicks, button._newNotification.ActiveSelf, button._selectedGraphic.ActiveSelf));
        Assert.Equal(button._selectedColor, instance.Object.Require<Graphic>().Colour);
        var pet = Assert.Single(button._petContainer.Object.Children);
        // The layer has to reach the pet's children as well as its root, so one of each is
        // checked.
        Assert.Equal((Layers.UI, Layers.UI), (pet.Layer, pet.Children[0].Layer));
    }

    [Fact]
    public void A_hat_raises_the_place_that_holds_it_and_a_pet_stops_walking()
    {
        var place = new SceneObject("Place", position: new(1, 3, 0), scale: 2);
        var hat = new UIHatBehaviour { _uiYOffset = .5f };
        place.Add(new SceneObject("Hat") { hat });
        hat.SetupForUIWithUIScaleAndOffset();
        // The place rises from 3 to 4, twice the offset of .5, while x and z stay. The hat itself
        // only takes the scale of 2.
        Assert.Equal((new(1, 4, 0), new(2)), (place.Transform.LocalPosition, hat.Transform.LocalScale));

        var walk = new Animator();
        var pet = new UIPetBehavior { _navMeshAgent = walk };
        var figure = new SceneObject("Pet") { walk, pet };
        pet.SetupForUIWithoutUIScale();
        // The variant without UI scale leaves both the component and the size alone; only the call
        // after it switches the walking off and doubles the figure.
        Assert.Equal((true, Vector3.One), (walk.Enabled, figure.Transform.LocalScale));
        pet.SetupForUIWithUIScaleAndOffset();
        Assert.Equal((false, new(2)), (walk.Enabled, figure.Transform.LocalScale));
    }
}
