/*
 * Places texts on a screen and checks which ones TextCheck reports as lying on something else or
 * leaving the picture. Look steps the world and lets the check see each frame, since how long
 * texts overlap matters as well as where.
 */
namespace Quandrel.Tests.Playtest;

using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

public sealed class TextCheckTests : IDisposable
{
    private readonly World world = new();
    private readonly TextCheck check = new();
    private readonly SceneObject screen = new("Screen", Canvas.NewRect()) { new Canvas() };

    public TextCheckTests()
    {
        GameView.Resize(540, 960);
        Scenes.Active.Add(screen);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Texts_that_lie_on_others_or_leave_the_picture_are_named()
    {
        Add("Well built!", 0, 0);
        Add("Reach Level 2", 40, 20);
        Add("They ate it! A new one is in the oven", 500, 300);
        screen.Add(Widgets.Counter(RectTransform.At(Anchor.Centre, 0, -400, 300, 0), "Coin", "25"));
        Add("Finish!", 60, -430);
        Look(60);
        // Sorting makes the order of the faults certain, and Collection demands exactly these
        // three. "Finish!" is named for lying on the counter, 30 units from its centre.
        Assert.Collection(check.Faults.Order(),
            static fault => Assert.StartsWith("\"Finish!\" (Screen/Text) lies on Screen/Coin Counter", fault),
            static fault => Assert.StartsWith("\"Reach Level 2\" (Screen/Text) lies on \"Well built!\" (Screen/Text)", fault),
            static fault => Assert.StartsWith("\"They ate it! A new one is in the oven\" (Screen/Text) leaves the picture", fault));
    }

    [Fact]
    public void What_flies_past_or_lies_behind_a_cover_or_on_its_own_key_is_none()
    {
        var passing = Add("+5", 0, 0);
        Add("Purse", 0, 0);
        screen.Add(Widgets.Key(RectTransform.At(Anchor.Centre, 0, 300, 400, 150), "Play", Theme.Go));
        // "+5" lies on "Purse" for these 30 frames only and then goes, which is too short for a
        // fault. In the test above, 60 frames were enough.
        Look(30);
        passing.Destroy();
        Add("Old news", 0, -300);
        // The veil is added after "Old news" and before "A question". Both texts have the same
        // place, but the older one is covered and must not count.
        screen.Add(Widgets.Veil(Palette.Ink, Palette.Ink));
        Add("A question", 0, -300);
        Look(90);
        Assert.Empty(check.Faults);
    }

    private SceneObject Add(string text, float x, float y)
    {
        var element = Widgets.Text(RectTransform.At(Anchor.Centre, x, y, 700, 100), text, Theme.Plain(60), "Text");
        screen.Add(element);
        return element;
    }

    private void Look(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            world.Step();
            check.Look(world.Clock.FrameCount);
        }
    }
}
