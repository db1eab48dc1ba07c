namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using R3;

/// <summary>Nobody sits there idle: whoever takes one of its seats has something in his hands.</summary>
internal sealed class Pastime : Component
{
    /// <summary>Until he has sat down, and how fast it comes to hand.</summary>
    private const float Pause = .5f, PerSecond = 8;

    /// <summary>Degrees that the arms swing forward and stand off, and how long they are: both hands are at it.</summary>
    private const float Forward = 63, Off = -6, Long = 1.4f;

    /// <summary>From bite to bite, how long one takes, and how far it goes up and to his mouth. His arms follow by so many degrees.</summary>
    private const float Chews = 2.4f, Bites = .9f, Follow = 30;

    private static readonly Vector3 ToMouth = new(0, .2f, -.06f);

    private static readonly MeshRecipe OpenBook = new("Open Book", 900, static () =>
    {
        const float wide = .3f, high = .38f, open = 22;
        var book = new Shape();
        foreach (int side in FigureParts.Sides)
        {
            var half = new Shape(
                Kit.Box(wide, high, .03f, .012f, 1).At(side * wide / 2, 0, 0).Paint(Palette.Blue),
                Kit.Box(wide - .03f, high - .04f, .05f, .012f, 1).At(side * (wide - .02f) / 2, .02f, -.035f).Paint(Palette.White));
            if (side > 0) half.Add(Treasure.FlatStar(.1f, .02f).TurnX(90).At(wide / 2, high / 2, .03f).Paint(Palette.Yellow));
            book.Add(half.TurnY(side * open));
        }

        return book;
    });

    private static readonly Template
        Book = new(static () => new("Book", position: new(0, -.06f, -.04f)) { OpenBook.Drawn() }),
        Burger = new(static () => new("Burger", scale: 1.15f) { Kitchen.PlainBurger.Drawn() });

    private CharacterInterActionPoint[] seats = [];
    private Transform? figure, thing;
    private Transform left = null!, right = null!;
    private float sitsFor, share;

    public static Pastime Reading => new() { Thing = Book };

    public static Pastime Eating => new() { Thing = Burger, IsFood = true };

    public required Template Thing { get; init; }

    /// <summary>Now and then he takes a bite of it.</summary>
    public bool IsFood { get; init; }

    protected override void OnStarted()
    {
        if (Scenes.Find<PlayerCharacterEngine>() is not { } player) return;
        seats = [.. Object.GetAllInChildren<CharacterInterActionPoint>()];
        player.CurrentInteractionPoint.Subscribe(point =>
        {
            if (thing != null) thing.Object.Destroy();
            thing = null;
            bool sitsHere = point.Exists(taken => Array.Exists(seats, seat => ReferenceEquals(seat, taken)));
            figure = sitsHere ? player._characterVisuals._characterContainer : null;
            (sitsFor, share) = (0, 0);
        }).RegisterTo(DestroyToken);
    }

    protected override void OnLateUpdate()
    {
        if (figure == null) return;
        sitsFor += Clock.Delta;
        if (sitsFor < Pause || (thing?.Object == null && !Take(figure.Object))) return;
        share = share.Nearing(1, PerSecond);
        float time = (sitsFor - Pause) % Chews, bite = IsFood && time < Bites ? MathF.Sin(time / Bites * MathF.PI) : 0;
        thing!.LocalScale = new(share);
        thing.LocalPosition = ToMouth * bite;
        Hold(left, -1, bite);
        Hold(right, 1, bite);
    }

    /// <summary>Also when he has just changed his clothes, and with them his hands.</summary>
    private bool Take(SceneObject sitter)
    {
        if (sitter.FindDeep("Load") is not { } hands) return false;
        (left, right) = (sitter.FindDeep("Arm.L")!.Transform, sitter.FindDeep("Arm.R")!.Transform);
        thing = new SceneObject("Pastime", scale: 0) { Thing.Create() }.Transform;
        hands.Add(thing.Object);
        return true;
    }

    private void Hold(Transform arm, int side, float bite)
    {
        arm.LocalAngles = new(-(Forward + Follow * bite) * share, 0, side * Off * share);
        arm.LocalScale = new(1, float.Lerp(1, Long, share), 1);
    }
}
