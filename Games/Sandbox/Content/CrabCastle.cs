namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// What the crab makes of the sand that the player turns over: one block after the other comes up below it, and lifts it higher, until its castle has
/// towers and a flag.
/// </summary>
public sealed class CrabCastle : Component
{
    private const float Cube = .49f, Half = Cube / 2, Beside = .8f, Between = .3f, Growing = .35f, Pace = 10;

    /// <summary>They come last, and stand on the ground beside it.</summary>
    private const int Towers = 2;

    private static readonly MeshRecipe
        Turret = new("Crab Turret", 1100, static () => new Shape(
            Kit.Cylinder(.21f, .78f, .03f, 16).Paint(0xE9C3A8, 0xFFF0D2), Kit.Cylinder(.25f, .1f, .03f, 16).At(0, .72f, 0).Paint(0xFFF0D2),
            Kit.Cone(.28f, .02f, .42f, .03f, 16).At(0, .82f, 0).Paint(0xE56F5C, 0xFF9C7E),
            Kit.Box(.1f, .24f, .04f, .04f, 2).At(0, .34f, -.2f).Paint(0x7C4A44))),
        Gate = new("Crab Gate", 700, static () => new Shape(
            Kit.Box(.46f, .62f, .08f, .1f, 2).Paint(0xFFF6E4), Kit.Box(.34f, .52f, .08f, .1f, 2).At(0, 0, -.03f).Paint(0x7C4A44))),
        Flag = new("Crab Flag", 200, static () => new Shape(
            Kit.Cylinder(.035f, 1.5f, .01f, 8).Paint(Palette.White),
            Kit.Plate([new(0, .24f), new(.62f, 0), new(0, -.24f)], .05f).At(.02f, 1.22f, 0).Paint(Palette.VioletDark, Palette.VioletLight)));

    /// <summary>In the order in which they come; the gate looks to -z.</summary>
    private static readonly (MeshRecipe Look, Vector3 Place, float Size)[] Parts =
    [
        (SandBlocks.Sand, new(-Half, 0, -Half), Cube), (SandBlocks.Sand, new(Half, 0, Half), Cube), (SandBlocks.Sand, new(Half, 0, -Half), Cube),
        (SandBlocks.Sand, new(-Half, 0, Half), Cube), (Gate, new(0, 0, -Cube - .02f), 1), (SandBlocks.Brick, new(-Half, Cube, -Half), Cube),
        (SandBlocks.Brick, new(Half, Cube, Half), Cube), (SandBlocks.Brick, new(Half, Cube, -Half), Cube),
        (SandBlocks.Brick, new(-Half, Cube, Half), Cube), (Flag, new(.3f, Cube * 2, .42f), 1),
        (Turret, new(-Beside, 0, -.1f), 1), (Turret, new(Beside, 0, -.1f), 1),
    ];

    private readonly SceneObject[] pieces = Array.ConvertAll(Parts, static part =>
        new SceneObject(part.Look.Name, part.Place, scale: part.Size, active: false) { part.Look.Drawn() });

    private int built, wanted;
    private float next;

    /// <summary>How high one sits on what lies there by now.</summary>
    public float Top { get; private set; }

    /// <summary>All of it is gone, and the first block soon comes up.</summary>
    /// <param name="isLevel">There is room for a tower on either side.</param>
    public void BeginAnew(bool isLevel)
    {
        foreach (var piece in pieces)
        {
            piece.Transform.CompleteTweens();
            piece.SetActive(false);
        }

        wanted = isLevel ? pieces.Length : pieces.Length - Towers;
        (built, next, Top) = (0, Between, 0);
    }

    /// <summary>The rest of it stands at once.</summary>
    public void Finish()
    {
        while (built < wanted) pieces[built++].SetActive(true);
        Top = Height;
    }

    protected override void OnCreated()
    {
        foreach (var piece in pieces) Object.Add(piece);
    }

    protected override void OnUpdate()
    {
        if (built < wanted && (next -= Clock.Delta) <= 0) Raise(built++);
        Top = Top.Nearing(Height, Pace);
    }

    private float Height
    {
        get
        {
            float height = 0;
            for (int i = 0; i < built; i++)
                if (Parts[i].Size == Cube) height = MathF.Max(height, Parts[i].Place.Y + Cube);
            return height;
        }
    }

    private void Raise(int number)
    {
        next = Between;
        var piece = pieces[number];
        piece.SetActive(true);
        piece.Transform.LocalScale = default;
        piece.Transform.TweenScale(Parts[number].Size, Growing).Ease(Ease.OutBack);
    }
}
