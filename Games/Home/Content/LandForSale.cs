namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home;
using Quandrel.Runtime;

/// <summary>
/// Land that waits for its price: its squares turn gold, row by row from the player's side, as they are paid. Where a room will stand, its floor has
/// been laid out, and the frame of its back wall put up.
/// </summary>
internal sealed class LandForSale : Component
{
    private const float Side = 1;

    private static readonly Rgba Free = ((Rgba)0xBDEBFF).Fade(.5f), Floor = ((Rgba)0xFFE6C4).Fade(.92f), Paid = Palette.YellowLight.Fade(.95f);

    private static readonly MeshRecipe Square = new("Land Square", 60, static () =>
        Kit.Lathe([(Side * .46f, 0, 0), (0, 0, 0)], 24, SoftSquare, 1).TintA().Glow(.3f));

    private static readonly MeshRecipe Frame = new("House Frame", 2600, RoomWalls.Frame);

    private readonly List<MeshRenderer> squares = [];
    private GridSectionDepositPoint? point;
    private int gold;

    public required Plot Plot { get; init; }

    protected override void OnCreated()
    {
        var size = Plot.Size;
        bool isForRoom = Plot.Room is not null;
        if (isForRoom) Object.Add(new SceneObject("Frame", position: new(0, 0, size.Y / 2)) { Frame.Drawn() });
        for (float z = (Side - size.Y) / 2; z < size.Y / 2; z += Side)
            for (float x = (Side - size.X) / 2; x < size.X / 2; x += Side)
            {
                var square = SectionParts.Airy(Square, isForRoom ? Floor : Free);
                squares.Add(square);
                Object.Add(new SceneObject("Square", position: new(x * .95f, 0, z * .94f), scale: .93f) { square });
            }
    }

    protected override void OnUpdate()
    {
        if (point == null) point = Object.Parent!.GetInChildren<GridSectionDepositPoint>();
        if (point == null) return;
        int due = (int)(squares.Count * point.PaidShare);
        for (; gold < due; gold++)
        {
            squares[gold].Colour = Paid;
            squares[gold].Transform.TweenPunchScale(new(.25f), .3f);
        }
    }

    private static float SoftSquare(float t) => MathF.Pow(MathF.Pow(MathF.Abs(MathF.Cos(t)), 7) + MathF.Pow(MathF.Abs(MathF.Sin(t)), 7), -1 / 7f);
}
