/*
 * Builds canvas trees in the active scene and inspects the ShapeBatch that CanvasSystem.Draw
 * returns: its steps, its items and its pages of masks. Screen wraps the given children in a
 * canvas and adds the finished tree to the scene, and a later screen is drawn over an earlier one.
 * Most tests call Draw without stepping the world, so a tree must be drawable as soon as it stands
 * in the scene. Faults in drawing are looked for in the world's log.
 */
namespace Quandrel.Tests.Runtime.Canvas;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class DrawingTests : IDisposable
{
    private readonly World world = new();

    public DrawingTests() => GameView.Resize(1080, 1920);

    public void Dispose() => world.Dispose();

    private static SceneObject Screen(params SceneObject[] children)
    {
        var screen = new SceneObject("Screen", Canvas.NewRect()) { new Canvas() };
        foreach (var child in children) screen.Add(child);
        Scenes.Active.Add(screen);
        return screen;
    }

    private static SceneObject Picture() => new("Picture", RectTransform.Fill()) { new Image() };

    private ShapeBatch Draw() => world.Get<CanvasSystem>().Draw();

    [Fact]
    public void A_fading_tree_is_drawn_as_one_picture_with_its_models_in_their_turn()
    {
        var slot = new ModelView();
        var group = new CanvasGroup { Alpha = 0.5f };
        Screen(
            Picture(),
            new SceneObject("Group", RectTransform.Fill()) { group, Picture(), new SceneObject("Slot", RectTransform.Fill()) { slot }, Picture() });
        slot.Show(new SceneObject("Hat"));
        // Neighbouring shapes share a step, but the model between the two pictures of the group
        // splits them, so that it is covered by what follows it. The group's opacity is carried by
        // the step that ends the fade.
        Assert.Equal(
            [DrawStepKind.Shapes, DrawStepKind.BeginFade, DrawStepKind.Shapes, DrawStepKind.Models, DrawStepKind.Shapes, DrawStepKind.EndFade],
            Draw().Steps.Select(step => step.Kind));
        Assert.Equal(0.5f, Draw().Steps[^1].Alpha);

        // A group that is entirely clear adds no steps at all; what remains is the picture outside
        // it.
        group.Alpha = 0;
        Assert.Single(Draw().Steps);
    }

    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(.6f, 0, false)]     // half clear
    [InlineData(1, 1, false)]       // a line is left free at each side
    public void What_a_backdrop_hides_entirely_is_not_drawn(float opacity, float margin, bool hides)
    {
        Screen(Picture(), new SceneObject("Words", RectTransform.Fill()) { new Label("Below", TextStyle.Plain(40, 0)) });
        Screen(new SceneObject("Cover", RectTransform.Fill(margin, margin, margin, margin)) { new CanvasGroup { Alpha = opacity }, new Image() });

        var batch = Draw();

        // One shape in all means that only the cover was drawn. Otherwise the picture and the
        // words below it are counted as well.
        Assert.Equal(hides, batch.Steps.Sum(static step => step.Count) == 1);
        Assert.True(batch.HidesWorld);      // the picture below does, at least
    }

    [Fact]
    public void A_model_can_be_replaced_before_its_screen_stands_in_a_scene()
    {
        var slot = new ModelView();
        var place = new SceneObject("Slot", RectTransform.Fill()) { slot };
        // Both calls come before the slot has a scene, so the second must take the first model off
        // the stage there and then.
        slot.Show(new SceneObject("Hat"));
        slot.Show(new SceneObject("Cap"));
        Screen(place);
        Assert.Equal("Cap", Assert.Single(slot.Stage.Children).Name);
    }

    [Fact]
    public void More_masks_than_a_page_holds_start_a_new_one_and_keep_the_open_mask()
    {
        var list = new SceneObject("List", RectTransform.At(Anchor.BottomLeft, 100, 100, 500, 900)) { new Mask() };
        // These are two pages' worth of row masks, and the list's own mask comes on top, so two
        // pages cannot hold them and a third step is needed.
        for (int i = 0; i < ShapeBatch.MasksPerPage * 2; i++)
            list.Add(new SceneObject("Row", RectTransform.At(Anchor.BottomLeft, 0, i * 10, 500, 10)) { new Mask { Radius = 5 }, Picture() });
        Screen(list);

        var batch = Draw();
        Assert.Equal(3, batch.Steps.Count);
        var last = batch.Items[^1];
        // The index of the mask lies above the lowest four bits of the number.
        int mask = (int)last.Shape.W >> 4;
        // The second entry of a mask's record is its limit, as centre and half size with y counted
        // from the top. The list reaches from (100, 100) to (600, 1000), so its centre is (350,
        // 550) from below and its half size (250, 450).
        var limit = batch.Masks(batch.Steps[^1].MaskPage)[mask * ShapeBatch.MaskLength + 1];
        Assert.Equal(new Vector4(350, 1920 - 550, 250, 450), limit);        // the list's own rectangle limits every row
    }

    [Fact]
    public void Every_graphic_fades_with_its_own_opacity_and_that_of_its_group()
    {
        var group = new CanvasGroup { Alpha = 0.5f };
        foreach (var graphic in new Graphic[]
        {
            new Image(), new Label("A", Theme.Plain(40)), new KeyFace(), new Image { Skin = new Skin { Top = 0xFFFFFF } },
        })
        {
            graphic.Alpha = 0.5f;
            var screen = Screen(new SceneObject("Alone", RectTransform.Fill()) { group, graphic });
            // Half of a half of 255 is 63.75, hence 64 within 1. The last item of a key starts out
            // from 190 instead of 255, which the division takes out again.
            Assert.Equal(64, Draw().Items[^1].A.A / (graphic is KeyFace ? 190f / 255 : 1), 1f);        // a key ends with a mark of light
            screen.DestroyNow();
            // The old group went with the destroyed screen, so the next graphic gets a fresh one.
            group = new CanvasGroup { Alpha = 0.5f };
        }
    }

    private sealed class BrokenFace : Graphic
    {
        protected internal override void Draw(ShapeBatch batch, in Box box)
        {
            // Leaves a shape behind before failing, so the test can tell whether a half-drawn face
            // is taken back.
            batch.Push(default, 9, 9);
            throw new InvalidOperationException("broken");
        }
    }

    [Fact]
    public void A_face_that_fails_is_reported_once_and_spoils_no_other()
    {
        Screen(new SceneObject("Broken", RectTransform.Fill()) { new BrokenFace(), new Image() }, Picture());
        // 540 is half the width of the view. Two of them are the image beside the broken face and
        // the picture after it; the shape pushed before the failure must not be among them.
        for (int i = 0; i < 3; i++) Assert.Equal([540f, 540f], Draw().Items.ToArray().Select(item => item.Place.Z));
        Assert.Single(world.Log.Entries, entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void A_missing_icon_is_reported_once()
    {
        Icons.Use();
        Screen(new SceneObject("Icon", RectTransform.Fill()) { new Image { Sprite = "Bicorn" } });
        for (int i = 0; i < 3; i++) Draw();
        Assert.Equal("There is no icon \"Bicorn\".", Assert.Single(world.Log.Entries).Text);
    }

    [Fact]
    public void A_steady_screen_leaves_no_garbage()
    {
        Icons.Use();
        var counter = new Label();
        var texts = new SceneObject("Texts", RectTransform.Fill()) { new Column { Spacing = 10 } };
        for (int i = 0; i < 20; i++)
            texts.Add(
                new SceneObject("Text", RectTransform.At(Anchor.Top, 0, 0, 10, 10))
                {
                    new Label($"<b>Row</b> {i} <sprite name=\"Coin\">", Theme.Floating(40, Theme.Way)), new FittedSize(),
                });
        Screen(
            Widgets.Backdrop(Theme.SkyTop, Theme.SkyBottom),
            Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 100, 600, 150), "Play", Theme.Go, () => { }, icon: "Play", main: true),
            Widgets.Counter(RectTransform.At(Anchor.TopLeft, 40, -40, 300, 92), "Coin", "12,480", () => { }),
            Widgets.List(RectTransform.Fill(0, 300, 0, 300), out var content),
            texts,
            new SceneObject("Number", RectTransform.At(Anchor.Centre, 0, 0, 300, 60)) { counter });
        content.Add(Widgets.Bar(RectTransform.At(Anchor.Centre, 0, 0, 500, 40), 0.5f, Theme.Treat));

        // Warms up everything that is compiled, cached or grown once. The measured frames repeat
        // numbers 0 to 59, so each text and each pointer place has occurred before.
        for (int i = 0; i < 240; i++) Frame(i);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 60; i++) Frame(i);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Frame(int number)
        {
            // The number and the pointer change in every frame, so the screen is steady in its
            // make-up but not in its content.
            counter.SetNumber(number * 1000, "N0");
            Input.Hands.Move(new(500 + number, 900));
            world.Step();
            Draw();
        }
    }
}
