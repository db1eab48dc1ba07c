/*
 * Builds the scene objects for single pieces and for boxes, and the small bar that shows a count.
 * Build and BuildContainer tie a block to its coat and collider: each instance goes into a field
 * of the block and into the object's list, so that both speak of the same one. In a box, Stock
 * makes little models of the content once and then reads the block's count on every update. The
 * bar has two faces, Bar and Dots, which share one SliderBar, and the state table Counting scales
 * them by those names.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What all pieces have: a body to touch, a coat that flashes, a tail in flight, and the bar that counts them.</summary>
internal static class Pieces
{
    /// <summary>The ground, from the middle of a cell.</summary>
    public const float Floor = -.5f;

    /// <summary>
    /// Height of the ground on which the content stands, measured from the middle of the box. A
    /// piece of size .38 has its middle half its size higher, at .36 + .5 * .38 = .55.
    /// </summary>
    private const float InBox = .36f;

    /// <summary>
    /// At the foot of a piece, as we see it: what is merged arrives from above, and farther down it would count what stands before it.
    /// </summary>
    private static readonly Vector3 BeforeFoot = BoardScene.ToUs * .42f + new Vector3(0, -.4f, 0);

    /// <summary>The count of a piece that nobody holds: so small that it hides nothing.</summary>
    private sealed class DotsFace : Graphic
    {
        /// <summary>
        /// Dots lie 23 apart from middle to middle and are 17 wide, which leaves 6 between them.
        /// </summary>
        private const float Size = 17, Step = 23;

        /// <summary>
        /// The slider of the large bar itself, so dots and bar cannot tell different counts.
        /// </summary>
        public required SliderBar Count { get; init; }

        protected override void Draw(ShapeBatch batch, in Box box)
        {
            // With a Max of 3 the back is 3 * 23 + 10 = 79 wide and the dots span 63, so 8 are
            // left over on either side. Half the height as radius makes the ends round.
            batch.Fill(new Box(box.X, box.Y, Count.Max * Step + 10, Size + 12), (Size + 12) / 2, Theme.Way.Line);
            // The first dots are the lit ones: a Value of 2 out of 3 lights dots 0 and 1 and
            // leaves the last one pale.
            for (int i = 0; i < Count.Max; i++)
                batch.Fill(new Box(box.X + (i - (Count.Max - 1) / 2) * Step, box.Y, Size, Size), Size / 2,
                    i < Count.Value ? Theme.Go.Top : Rgba.White.Fade(.35f));
        }
    }

    /// <summary>What is seen in a box is what comes out of it, piece by piece.</summary>
    private sealed class Stock : Component
    {
        /// <summary>
        /// So many pieces stand side by side before the next row begins.
        /// </summary>
        private const int Rows = 3;
        private const float Size = .38f, Apart = .23f;

        private readonly List<SceneObject> pieces = [];

        public required VillageFuseBlock Container { get; init; }
        public required Line Line { get; init; }

        protected override void OnStarted()
        {
            // Models are made only here, for the count the box has at its start. The count must be
            // set by then, and a later rise above it would show no more of them.
            for (int i = 0; i < Container.ContainerContentCount; i++)
            {
                var piece = Line.Looks[Container.ContainerContentLevel].Create(Object);
                // Fills from left to right, then row by row towards smaller z. Piece 0 stands at x
                // -.23, z .23, piece 4 in the middle, and piece 8 at x .23, z -.23.
                piece.Transform.LocalPosition = new((i % Rows - 1) * Apart, InBox - Floor * Size, (1 - i / Rows) * Apart);
                piece.Transform.LocalScale = new(Size);
                pieces.Add(piece);
            }
        }

        protected override void OnUpdate()
        {
            // The last pieces go first: when the count falls from 5 to 4, piece 4 is switched off.
            // They are hidden and not destroyed, so a count that rises again brings them back.
            for (int i = 0; i < pieces.Count; i++) pieces[i].SetActive(i < Container.ContainerContentCount);
        }
    }

    /// <summary>
    /// Wide while it is low and slim while it is high, so the box seems to keep its volume. It ends
    /// at the size it began with and can be played again without a trace.
    /// </summary>
    private static readonly Clip Giving = new Clip("Giving", .22f)
        .Scale("Box", [(0, Vector3.One), (.3f, new Vector3(1.14f, .8f, 1.14f)), (.65f, new Vector3(.94f, 1.12f, .94f)), (1, Vector3.One)]);

    /// <summary>
    /// Each state sets both Bar and Dots, so the face of the state before never stays behind. Out
    /// of Gone the only way leads to Shown, and a bar that is to be large again passes through it.
    /// </summary>
    private static readonly StateTable Counting = new StateTable()
        .Add("Shown", new Clip("Shown", .2f).Scale("Bar", [(0, 0)]).Scale("Dots", [(0, 0), (1, 1)], Ease.OutBack))
        .Add("Large", new Clip("Large", .2f).Scale("Bar", [(0, .3f), (1, .64f)], Ease.OutBack).Scale("Dots", [(0, 0)]))
        .Add("Gone", new Clip("Gone", .2f).Scale("Bar", [(0, 0)]).Scale("Dots", [(0, 1), (1, 0)], Ease.InSine))
        .Go("Shown", "Gone", When.On("Hidden")).Go("Shown", "Large", When.On("Expand")).Go("Large", "Gone", When.On("Hidden"))
        .Go("Large", "Shown", When.Off("Expand")).Go("Gone", "Shown", When.Off("Hidden"));

    public static readonly Template<VillageFuseItemInfoBar> InfoBar = new(static () =>
    {
        var text = new Label("", Theme.Plain(34));
        var bar = Widgets.Bar(RectTransform.At(Anchor.Bottom, 0, 14, 90, 16), 0, Theme.Go);
        var animator = new Animator(Counting);
        return new SceneObject("Info Bar", position: BeforeFoot)
        {
            new WorldPanel { Nearness = 4, SortOrder = 2 }, animator,
            new VillageFuseItemInfoBar { _slider = bar.Require<SliderBar>(), _text = text, _animator = animator },
            new SceneObject("Bar", RectTransform.At(Anchor.Centre, 0, 0, 116, 74))
            {
                new BubbleFace { Radius = 24, IsTailOnTop = true }, bar,
                new SceneObject("Text", RectTransform.At(Anchor.Top, 0, -5, 104, 42)) { text },
            },
            new SceneObject("Dots", RectTransform.At(Anchor.Centre, 0, 26, 84, 30)) { new DotsFace { Count = bar.Require<SliderBar>() } },
        };
    });

    /// <summary>
    /// The block needs its ID beforehand, because the object is named after it. Trail and collider
    /// are also handed to PieceFeel, and the trail begins without emitting.
    /// </summary>
    public static SceneObject Build(VillageFuseBlock block)
    {
        block._additiveMaterial = new Coat();
        var touch = new BoxCollider();
        block._collider = touch;
        var trail = new Trail { Width = .14f, Time = .2f, Colour = Rgba.White.Fade(.6f), IsEmitting = false };
        return new SceneObject(block.ID)
        {
            block, block._additiveMaterial, block._collider, new PieceFeel { Block = block, Tail = trail, Touch = touch },
            new SceneObject("Tail") { trail },
        };
    }

    public static SceneObject BuildContainer(Line line, int count)
    {
        var giving = new ClipPlayer(Giving);
        // Bobbing moves the outer object and Whirling turns the star within, one round in four
        // seconds. It stays off until somebody switches it on through the block's
        // _premiumIndicator.
        var bonus = new SceneObject("Bonus", position: new(0, 1.15f, 0), active: false)
        {
            new SceneObject("Star", scale: .5f) { Treasure.StarShape.Drawn(), new Whirling { DegreesPerSecond = 90 } }, new Bobbing { Height = .12f },
        };
        var block = new VillageFuseBlock
        {
            ID = line.ID + " Box", ContainerContent = line.Piece, ContainerContentCount = count, _animation = giving, _premiumIndicator = bonus,
            _additiveMaterial = new Coat(), _collider = new BoxCollider { Size = new(1, 1.05f, 1), Centre = new(0, .17f, 0) },
        };
        // Comes after the block, since Stock reads its content from there. Box and deck are
        // separate objects, so the clip Giving squashes the box and leaves the raft as it is.
        var box = new SceneObject("Box", position: new(0, .32f, 0)) { Woodwork.Box.Drawn(), new Stock { Container = block, Line = line } };
        return new SceneObject(block.ID)
        {
            block, block._additiveMaterial, block._collider, giving, bonus,
            new SceneObject("Raft") { new SceneObject("Deck", scale: 1.05f) { Harbour.RaftDeck.Drawn() }, box, new Afloating() },
        };
    }
}
