namespace Quandrel.Application.Content;

using Quandrel.Application.Hats;
using Quandrel.Art;
using Quandrel.Runtime;
using Shapes = Quandrel.Art.Hats;

/// <summary>All hats. A hat's id is the address of its config; its model, which fits every head, stands under "Hats/" and the id.</summary>
public sealed class HatsContent : Content
{
    private const string Models = "Hats/";

    /// <summary>Round things look smaller than the box around them.</summary>
    private const float Roundness = 1.2f;

    /// <summary>At which share of the usual size the middle of a hat floats.</summary>
    private const float Middle = .42f;

    public override void Register()
    {
        Add("Cap", Shapes.Cap, "Lucky Cap", "Never washed since the big win.", Palette.Leaf);
        Add("Straw", Shapes.Straw, "Holiday Hat", "Smells of sunscreen and doing nothing.");
        Add("Beanie", Shapes.Beanie, "Granny's Beanie", "Knitted with love, and a little too much wool.");
        Add("Chef", Shapes.Chef, "Top Chef", "Everything tastes better under a tall hat.");
        Add("Propeller", Shapes.Propeller, "Whirlybird", "Flies. Just not with you underneath.");
        Add("Frog", Shapes.Frog, "Mister Ribbit", "He sees everything you do, and he is proud of you.");
        Add("Bunny", Shapes.Bunny, "Hop Hood", "Twice the ears, half the secrets.");
        Add("Wreath", Shapes.Wreath, "Meadow Crown", "Bees approve. Hay fever doesn't.");
        Add("Pirate", Shapes.Pirate, "Captain's Hat", "Comes with the ship. Ship not included.");
        Add("Viking", Shapes.Viking, "Thunder Helmet", "For raids on the fridge.");
        Add("Wizard", Shapes.Wizard, "Stargazer", "Turns homework into stardust. Sorry, teacher.");
        Add("Crown", Shapes.Crown, "Royal Crown", "Heavy is the head. Worth it.");
    }

    private static void Add(string id, MeshRecipe shape, string name, string description, Rgba? tint = null)
    {
        Assets.Register(id, () => new HatConfig { _id = id, _template = new(Models + id), _hatName = name, _description = description },
            HatsController.HAT_CONFIG_KEY);
        Assets.Register(Models + id, () => Model(id, shape, tint));
    }

    /// <summary>Hats are made around the middle of a head, so a screen has to move them down to its own middle.</summary>
    private static SceneObject Model(string id, MeshRecipe shape, Rgba? tint)
    {
        var hat = new SceneObject(id) { shape.Drawn(tint) };
        float scale = ModelStand.Fit(hat, out var bounds) * Roundness;
        hat.Add(new UIHatBehaviour { _uiScale = scale, _uiYOffset = ModelStand.ModelSize * Middle - bounds.Centre.Y * scale });
        return hat;
    }
}
