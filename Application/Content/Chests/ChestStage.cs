namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A live chest on a screen, and the dark and the light around it. <see cref="ChestMoves"/> moves the chest by its parts.</summary>
public static class ChestStage
{
    /// <summary>From a chest's foot to the light that shines out of it.</summary>
    public const float Mouth = 250;

    private const float Tilt = -16, Heading = -24, Size = 640, Shine = .25f, Usual = .76f, Horizon = 130;

    /// <param name="name">Goes before the names of the parts.</param>
    /// <param name="scale">1 = about half the screen's width.</param>
    public static SceneObject Chest(ChestKind kind, string name, float scale = Usual)
    {
        var chest = kind.Create(name + "Turn");
        chest.Children[^1].Name = name + "Lid";
        chest.Add(Treasure());
        return new SceneObject(name + "Hop", layer: Layers.UI)
        {
            new SceneObject("View", angles: new(Tilt, Heading, 0), scale: Size * scale, layer: Layers.UI) { chest },
        };
    }

    /// <summary>Those for whom the chest has come; they stand on either side of it, where neither it nor its treasures fly.</summary>
    public static SceneObject Friends()
    {
        var hero = GladHero.Create(RectTransform.At(Anchor.Centre, -292, 110, 0, 0), 575, -16);
        var pet = GladHero.Friend(RectTransform.At(Anchor.Centre, 350, 150, 0, 0), 420, 22);
        var friends = new SceneObject("Friends", RectTransform.At(Anchor.Centre, 0, 0, 0, 0)) { Shadow(hero.FindDeep("Rig")!, -292, 122, 330, .6f) };
        if (pet.FindDeep("Rig") is { } leaper) friends.Add(Shadow(leaper, 350, 168, 290, .4f));
        friends.Add(hero);
        friends.Add(pet);
        return friends;
    }

    /// <summary>Behind a chest that falls: where it comes from.</summary>
    public static SceneObject Trail(SceneObject chest) => new("Trail", RectTransform.At(Anchor.Centre, 0, 160, 260, 0))
    {
        new FallingLight { Faller = chest.Transform, Highest = ChestMoves.FallHeight, Colour = new(255, 246, 190, 220) },
    };

    /// <summary>A round carpet for all of them, with a star where the chest will stand.</summary>
    public static SceneObject Carpet()
    {
        const float wide = 1040, flat = .42f, star = 460;
        var carpet = new SceneObject("Carpet", RectTransform.At(Anchor.Centre, 0, 60, wide, wide))
        {
            new Image { Colour = Theme.Treat.Top, Bottom = Theme.Treat.Bottom, Radius = wide / 2 },
            new SceneObject("Inside", RectTransform.Fill(60, 60, 60, 60))
            {
                new Image { Colour = Theme.Stop.Top, Bottom = Theme.Stop.Bottom, Radius = wide / 2 - 60 },
            },
            new SceneObject("Landing", RectTransform.At(Anchor.Centre, 0, 0, star, star)) { new Image { Sprite = "Star" } },
        };
        carpet.Transform.LocalScale = new(1, flat, 1);
        return carpet;
    }

    /// <summary>Lies below a chest of the usual size.</summary>
    public static SceneObject Shadow(SceneObject chest) => Shadow(chest, 0, 30, 840, ChestMoves.FallHeight);

    private static SceneObject Shadow(SceneObject leaper, float x, float y, float width, float highest) =>
        new("Shadow", RectTransform.At(Anchor.Centre, x, y, width, width))
        {
            new LeapShadow { Leaper = leaper.Transform, Highest = highest, Colour = new(12, 40, 40, 150) },
        };

    /// <param name="height">Where the light comes from, above the middle of the screen.</param>
    public static SceneObject Ground(float height)
    {
        var ground = Meadow.Ground(height + Horizon);
        ChestGarden.Grow(ground, height + Horizon);
        ground.Add(new CanvasGroup());
        return ground;
    }

    /// <summary>Coins heaped up over the rim, and gems among them; they shine from within as soon as the lid lifts.</summary>
    private static SceneObject Treasure()
    {
        var heap = new SceneObject("Treasure", position: new(0, .35f, 0));
        for (int layer = 0; layer < 3; layer++)
        {
            int columns = 4 - layer, rows = 3 - layer;
            for (int i = 0; i < columns * rows; i++)
            {
                float x = (i % columns - (columns - 1) / 2f) * .15f, z = (i / columns - (rows - 1) / 2f) * .14f;
                Add(Art.Treasure.FlatCoin, new(x, layer * .055f - x * x, z), new(i * 37 % 50 - 40, i * 71, i * 23 % 36 - 18), .5f);
            }
        }

        Add(Art.Treasure.Gem, new(-.16f, .04f, -.1f), new(-20, 0, 24), .34f);
        Add(Art.Treasure.Gem, new(.15f, .05f, -.12f), new(-24, 30, -20), .3f);
        return heap;

        void Add(MeshRecipe mesh, Vector3 place, Vector3 angles, float scale)
        {
            var drawn = mesh.Drawn();
            drawn.Material.Glow = Shine;
            heap.Add(new SceneObject(mesh.Name, position: place, angles: angles, scale: scale) { drawn });
        }
    }
}
