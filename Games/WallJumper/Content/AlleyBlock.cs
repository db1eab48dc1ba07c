namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>One house on each side, 15 tall, with all that people hang out of their windows; no two are alike.</summary>
public static class AlleyBlock
{
    private const float Front = -1.3f, Wall = AlleyScene.Wall, InWindow = 1.10f, Storey = 2.9f, WindowSize = 2.3f,
        Reach = Wall - AlleyScene.Hold - .28f;
    private const int Storeys = 5, MetresASign = 10;

    /// <summary>How deep in the alley windows are: those where somebody is at home, and the ones farther back.</summary>
    private const float Nearest = 1.5f, Spread = 1.7f, FarWindow = 5.7f, AboveFloor = .55f;

    /// <summary>Nearer to us they would stick out between his legs.</summary>
    private const float Awnings = 2;

    /// <summary>Who is at home, of so many kinds; all others stand on balconies.</summary>
    private const int Flowers = 0, Cat = 1, Kinds = 5;

    private const float NeighbourSize = 1.05f, Sill = 1.14f, BalconyWide = 1.1f, BalconyFloor = .42f;

    /// <summary>Lines hang behind everybody at home.</summary>
    private const float LineAbove = 3.5f, LineDeep = 4.8f, ClothApart = 1.02f;

    private const int Cloths = 4;
    private const float NeighbourTall = 1.65f, CatTall = .85f, GullTall = .65f, GullsSize = 1.4f, SignHalf = .32f;

    /// <summary>From a sign to who is at home: nearer to it his face would be behind it.</summary>
    private const float BesideSign = 2.2f;

    private static readonly Rgba Cobalt = 0x2F6FE4;

    /// <summary>Plaster and bands of the left and the right house, from the beach upwards.</summary>
    private static readonly (Rgba Left, Rgba LeftBands, Rgba Right, Rgba RightBands)[] Paints =
    [
        (0xFFA27C, Palette.White, 0xFFF3DC, Cobalt), (0xFFCB57, Palette.White, 0x8FD3FA, 0xE9447C), (0x63CDB4, Palette.White, 0xFFE0A0, 0xEE6A2C),
        (0xFF93AE, Palette.White, 0xD3C0FF, Palette.VioletDark), (0x7FBDF7, Palette.White, 0xFFE6A6, Palette.MintDark),
    ];

    private static readonly Rgba[] Colours = [Palette.White, Palette.Mint, Palette.Violet, Palette.Yellow, Palette.Pink, Palette.Blue];

    public static SceneObject Build(int number)
    {
        var random = new Random(number * 977 + 5);
        var (left, leftBands, right, rightBands) = Paints[number % Paints.Length];
        var block = new SceneObject($"Block {number}", new Vector3(0, number * AlleyMeshes.Height, 0))
        {
            House(-1, left, leftBands), House(1, right, rightBands), Solid(-1), Solid(1),
        };
        for (int storey = 0; storey < Storeys; storey++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                Furnish(block, random, side, storey * Storey, side < 0 ? leftBands : rightBands, number);
        for (int storey = random.Next(2); storey < Storeys - 1; storey += 3) block.Add(Washing(random, storey * Storey + LineAbove));
        int first = (int)MathF.Ceiling(number * AlleyMeshes.Height / MetresASign) * MetresASign;
        for (int metres = Math.Max(first, MetresASign); metres < (number + 1) * AlleyMeshes.Height; metres += MetresASign)
            block.Add(Sign(metres, metres - number * AlleyMeshes.Height));
        return block;
    }

    /// <summary>A cactus that goes up and down under two balloons. They lean back, and are no harm to who leaps past them.</summary>
    /// <param name="ride">Seconds from one end of its way to the other.</param>
    public static SceneObject Lift(Vector3 place, float ride, float size, float way) => new("Cactus", place, tag: global::WallJumper.OBSTACLE_TAG)
    {
        new global::Obstacle { _moveTime = ride, _moveAmount = new(0, way, 0) },
        new BoxCollider { Size = new Vector3(.62f, .98f, .62f) * size, Centre = new(0, .62f * size, 0) },
        new SceneObject("Look", Vector3.Zero, scale: .82f * size) { AlleyMeshes.Cactus.Drawn() },
        new SceneObject("Balloons", new Vector3(0, 1.54f * size, 0), scale: size) { AlleyMeshes.Balloons.Drawn() },
    };

    private static SceneObject House(int side, Rgba plaster, Rgba bands)
    {
        var house = AlleyMeshes.House.Drawn(bands, plaster);
        house.Material.Glow = .22f;        // its shaded half keeps its colour
        return new("House", new Transform { LocalPosition = new(side * Wall, 0, Front), LocalScale = new(side, 1, 1) }) { house };
    }

    /// <summary>What the plungers meet stands an arm's length before the plaster.</summary>
    private static SceneObject Solid(int side) => new("Wall", new Vector3(side * Wall, 0, 0), tag: global::WallJumper.WALL_TAG)
    {
        new BoxCollider { Size = new(1, AlleyMeshes.Height, 6), Centre = new(side * (.5f - Reach), AlleyMeshes.Height / 2, 0) },
    };

    /// <summary>Nearer to us: a balcony, a cat or flowers; and one more window farther back.</summary>
    private static void Furnish(SceneObject block, Random random, int side, float floor, Rgba trim, int number)
    {
        var shutters = side < 0 ? Palette.Pink : trim == Palette.White ? Cobalt : trim;
        block.Add(OnWall((random.Next(2) == 0 ? Town.FlowerWindow : Town.ShutterWindow).Drawn(shutters), side, floor + AboveFloor, FarWindow));
        float depth = Nearest + random.NextSingle() * Spread;
        if (number == 0 && floor == 0)
        {
            block.Add(OnWall(Town.Door.Drawn(side < 0 ? Palette.Mint : Cobalt), side, floor, depth + Awnings));
            block.Add(OnWall(AlleyMeshes.Awning.Drawn(), side, floor, depth + Awnings));
            return;
        }

        int kind = IsBesideSign(number * AlleyMeshes.Height + floor + Sill, side) ? Flowers : random.Next(Kinds);
        block.Add(OnWall((kind == Flowers ? Town.FlowerWindow : Town.ShutterWindow).Drawn(shutters), side, floor + AboveFloor, depth));
        if (kind == Flowers) block.Add(new SceneObject("Blossoms", new Vector3(side * Wall, floor + 2.5f, depth + 1.5f), new(0, side * 90, 0), 1.3f)
        {
            AlleyMeshes.Blossoms.Drawn(random.Next(2) == 0 ? (Rgba)0xFF5FA8 : 0xB06BFF),
        });
        else if (kind == Cat) block.Add(CatAtHome(side, floor, depth));
        else block.Add(Neighbour(random.Next(24), side, floor, depth, trim == Palette.White ? Cobalt : trim));
    }

    private static SceneObject CatAtHome(int side, float floor, float depth)
    {
        var cat = Pet.Create(Pets.Cat);
        cat.Transform.LocalPosition = new(side * (Wall - .22f), floor + Sill, depth - .1f);
        cat.Transform.LocalAngles = new(0, 180 - side * -40, 0);
        cat.Transform.LocalScale = new(1.05f);
        cat.Add(new Animator(PetClips.Moves));
        cat.Add(new OutOfHisWay { Reach = (0, CatTall) });
        return cat;
    }

    private static bool IsBesideSign(float height, int side)
    {
        int metres = (int)MathF.Round(height / MetresASign) * MetresASign;
        return SideOfSign(metres) == side && MathF.Abs(metres - height) < BesideSign;
    }

    private static int SideOfSign(int metres) => metres / MetresASign % 2 == 0 ? -1 : 1;

    /// <summary>Stands on his balcony and watches whoever comes past.</summary>
    private static SceneObject Neighbour(int who, int side, float floor, float depth, Rgba boards)
    {
        var neighbour = Figure.Create(Outfit.Guest(who), "Neighbour");
        neighbour.Transform.LocalAngles = new(0, 180 + side * 30, 0);
        neighbour.Transform.LocalScale = new(NeighbourSize);
        var moves = new Animator(Onlooker.Moves);
        neighbour.Add(moves);
        neighbour.Add(new Onlooker { Animator = moves });
        return new("Balcony", new Vector3(side * (Wall - BalconyWide / 2), floor + BalconyFloor, depth))
        {
            neighbour, new OutOfHisWay { Reach = (.2f, NeighbourTall) },
            new SceneObject("Boards", new Transform { LocalScale = new(side, 1, 1) }) { AlleyMeshes.Balcony.Drawn(boards) },
        };
    }

    private static SceneObject OnWall(MeshRenderer thing, int side, float y, float z) =>
        new(thing.Mesh!.Name, new Vector3(side * (Wall + InWindow), y, z), new(0, side * 90, 0), WindowSize) { thing };

    private static SceneObject Washing(Random random, float y)
    {
        var line = new SceneObject("Washing", new Vector3(0, y, LineDeep))
        {
            new SceneObject("Line", new Transform { LocalPosition = new(-Wall, -.02f, 0), LocalScale = new(Wall * 2, .04f, .04f) })
            {
                new SceneObject("Rope", new Vector3(.5f, 0, 0)) { Play.Cube.Airy(Palette.WoodDark) },
            },
        };
        for (int i = 0, kind = random.Next(4); i < Cloths; i++, kind++)
        {
            var cloth = Colours[(kind * 4 + i) % Colours.Length];
            float x = (i - (Cloths - 1) / 2f) * ClothApart;
            var thing = (kind % 4) switch { 0 => AlleyMeshes.Pants.Drawn(), 2 => AlleyMeshes.Sock.Drawn(cloth), _ => AlleyMeshes.Shirt.Drawn(cloth) };
            line.Add(new SceneObject("Cloth", new Vector3(x, 0, 0)) { thing, new Fluttering { Phase = x * 1.7f + y } });
        }

        return line;
    }

    /// <summary>Tells how high one is; a gull sits on it and looks on.</summary>
    private static SceneObject Sign(int metres, float y)
    {
        int side = SideOfSign(metres);
        return new("Sign", new Vector3(side * (Wall - .86f), y, .55f))
        {
            new OutOfHisWay { Reach = (SignHalf, SignHalf + GullTall) },
            new SceneObject("Rim", new Transform
            {
                LocalPosition = new(0, -.32f, .03f), LocalScale = new(1.12f, .64f, .07f)
            }) { Play.Cube.Drawn(Palette.White) },
            new SceneObject("Plate", new Transform { LocalPosition = new(0, -.25f, 0), LocalScale = new(1f, .5f, .08f) }) { Play.Cube.Drawn(Cobalt) },
            WorldPanel.WithText("Metres", new Label($"{metres} m", Theme.Plain(40) with { Top = 0xFFFFFF, Bottom = 0xFFFFFF }), new(0, 0, -.06f),
                facesCamera: false),
            new SceneObject("Gull", new Vector3(side * .2f, SignHalf - .02f, 0), new(0, 180 + side * 30, 0), GullsSize) { Waves.Gull.Drawn() },
        };
    }
}
