namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What can be built: their squares lie on the island from the start, and wait for blocks.</summary>
public static class Sites
{
    /// <summary>How the camera looks at the island: labels stand in its way.</summary>
    public const float Heading = 32;

    /// <summary>The lowest layer of cells that can be built on.</summary>
    public const int Ground = 1;

    private const float LabelStep = .95f, Reach = 1.6f, Range = 7.5f, Interval = .75f, ShotSpeed = 15, ShotPower = 1;

    /// <param name="Corner">Its first cell.</param>
    /// <param name="Layers">From below; each letter is a block, row by row from the nearest.</param>
    /// <param name="Finished">What it becomes.</param>
    /// <param name="Looks">What one sees of that, and how high each part stands.</param>
    private sealed record Plan(string Name, Vector3Int Corner, int Width, string[] Layers, Func<SceneObject> Finished,
        params (MeshRecipe Look, float High)[] Looks);

    private static readonly (MeshRecipe Look, float High)[] SquirterLooks = [(Works.SquirterTower, 0), (Works.SquirterHead, Works.Axle)];

    private static readonly Template<Projectile> Shot = new(static () => new("Drop", layer: Layers.Limbs)
    {
        new Projectile { moveSpeed = ShotSpeed, duration = 1, hitEffect = Splash }, Works.Shot.Airy(),
        new SphereCollider { Radius = .22f, IsTrigger = true, Meets = Layers.Mask(Layers.Default) },
    });

    private static readonly Template Splash = new(static () => new("Splash")
    {
        new Particles
        {
            Burst = 14, IsPassing = true,
            Style = new() { Mesh = Play.PlainBall, Size = .17f, Speed = 4, Spread = 80, Gravity = 12, Life = .5f, Glow = .5f,
                Colours = [0x5FE3E6, 0xA8F6F2, Palette.White] },
        },
    });

    /// <summary>Each stands where its sign hides nobody who works or trades beyond it.</summary>
    private static readonly Plan[] Plans =
    [
        new("Tower", new(8, 14, Ground), 2, ["ssss", "bbbb"], static () => Squirter("Block Squirter"), SquirterLooks),
        new("Second Tower", new(14, 12, Ground), 2, ["rrrr", "bbbb"], static () => Squirter("Block Second Squirter"), SquirterLooks),
        new("Fountain", new(21, 11, Ground), 2, ["eeee", "xxtt"], static () => Finished("Block Fountain", Works.Fountain, 2, Spring()),
            (Works.Fountain, 0)),
        new("Castle", new(11, 19, Ground), 3, ["sssssssss", "btbtotbtb"], static () => Finished("Block Castle", Works.Castle, 3),
            (Works.Castle, 0)),
    ];

    /// <summary>The one that is to be built first.</summary>
    public static string First => Plans[0].Name;

    public static IEnumerable<SceneObject> Build(GridManager grid) => Plans.Select(plan => Build(grid, plan));

    /// <summary>Puts the blocks of a site onto the grid, which the site will take off again. Whoever erases what it became finds it anew.</summary>
    private static SceneObject Build(GridManager grid, Plan plan)
    {
        var gaps = new SceneObject("Gaps");
        for (int layer = 0; layer < plan.Layers.Length; layer++)
            for (int i = 0; i < plan.Layers[layer].Length; i++)
            {
                var block = Land.Put(grid, KindOf(plan.Layers[layer][i]), plan.Corner + new Vector3Int(i % plan.Width, i / plan.Width, layer));
                block.constructionID = plan.Name;
                gaps.Add(Gap(block));
            }

        var site = Site(plan, gaps);
        var building = site.Require<Construction>().finalBlock;
        grid.Erased += block =>
        {
            if (block != building) return;
            grid.Object.Scene!.Add(Build(grid, plan));
            grid.InitializeContructions(onlyInitialize: true);
        };
        return site;
    }

    private static SceneObject Site(Plan plan, SceneObject gaps)
    {
        float half = plan.Width / 2f, high = plan.Layers.Length;
        var middle = new Vector3(plan.Corner.X + half, Land.Floor, plan.Corner.Y + half);
        SceneObject labels = new("Labels"), stand = new("Label Stand", new Vector3(0, high + 1.25f, 0), new(0, Heading, 0)) { labels };
        var finished = plan.Finished();
        finished.Transform.LocalPosition = new(0, half, 0);
        finished.SetActive(false);
        var site = new Construction { ID = plan.Name, requirementTemplate = new(Label), requirementsParent = labels.Transform, ReqWitdh = LabelStep,
            finalBlock = finished.Require<Block>() };
        foreach (var gap in gaps.Children) gap.Require<Gap>().Site = site;
        // They belong to the world, not to the site, which shrinks in the end.
        gaps.Transform.LocalPosition = -middle;
        gaps.Add(Promise.Build(site, middle, plan.Looks));
        var reach = new BoxCollider
        {
            IsTrigger = true, Size = new(plan.Width + 2 * Reach, 6, plan.Width + 2 * Reach), Centre = new(0, 2, 0), Meets = Layers.Mask(Layers.Player)
        };
        return new("Site " + plan.Name, middle)
        {
            site, reach, stand, gaps, finished, new SiteFeel { Site = site },
        };
    }

    private static Template<Block> KindOf(char letter) => letter switch
    {
        's' => Kinds.Sand,
        'b' => Kinds.Brick,
        'r' => Kinds.Stone,
        'e' => Kinds.Soil,
        'x' => Kinds.Water,
        't' => Kinds.Wood,
        _ => Kinds.Ore,
    };

    private static SceneObject Gap(Block block)
    {
        var (square, glass) = (Works.Square.Airy(), SandBlocks.Glass(block.rends[0].Colour));
        return new("Gap", block.Transform.LocalPosition - new Vector3(0, .5f, 0)) { square, new SceneObject("Glass") { glass },
            new Gap { Cell = block.coordinates, Square = square, Glass = glass } };
    }

    /// <summary>The block that is wanted, and how many, on a sign: without that it seems to lie there to be taken.</summary>
    private static SceneObject Label()
    {
        var model = new SceneObject("Model Stand", new Vector3(0, -.35f, 0), new(0, 20, 0), .32f);
        var amount = new Label("", Theme.Floating(38, Theme.Way));
        var text = WorldPanel.WithText("Amount", amount, new(.26f, -.24f, -.3f));
        text.Require<WorldPanel>().Nearness = 1.5f;
        return new("Requirement")
        {
            new ConstructionRequirement { modelParent = model.Transform, amountText = amount }, model, text,
            new SceneObject("Sign", new Vector3(.04f, -.32f, .3f), new(SandboxScene.Pitch, 0, 0)) { Works.Sign.Airy() },
        };
    }

    private static SceneObject Finished(string name, MeshRecipe look, int size, SceneObject? extra = null)
    {
        var block = Kinds.Build(name, look, Palette.White, static block =>
            (block.immovable, block.indestructible, block.blockGrassGrowth) = (true, true, true), size: size);
        if (extra != null) block.Add(extra);
        return block;
    }

    private static SceneObject Squirter(string name)
    {
        SceneObject mouth = new("Mouth", new Vector3(0, 0, Works.Nozzle)), face = new("Face") { Works.SquirterHead.Drawn() },
            head = new("Head", new Vector3(0, Works.Axle - 1, 0)) { face, mouth };
        var tower = Finished(name, Works.SquirterTower, 2);
        var turret = new Turret { projectileTemplate = Shot, turret = head.Transform, shootPoint = mouth.Transform, attackDistance = Range,
            shootingInterval = Interval, attackPower = ShotPower };
        tower.Add(turret);
        tower.Add(head);
        tower.Add(new TurretFeel { Turret = turret, Face = face.Transform });
        return tower;
    }

    private static SceneObject Spring() => new("Spring", new Vector3(0, .75f, 0))
    {
        new Particles
        {
            IsEmitting = true,
            Style = new() { Mesh = Play.PlainBall, Size = .12f, Speed = 2.6f, Spread = 24, Gravity = 6, Life = .85f, Rate = 26, Glow = .5f,
                Colours = [0x8AF2EC, Palette.White] },
        },
    };
}
