/*
 * Checks when GlancesBack turns head or body towards the camera. The camera stands at z -10 and
 * looks towards positive z, so a forward Z near -1 means facing us and near 1 facing away.
 * LooksAtUs is the common clock: it plays frames, moves the hero along if asked, and reads his
 * neck at the end. Some tests call it only to let time pass and then look at the hips, which tell
 * whether the whole body has turned.
 */
namespace Quandrel.Tests.Shared.Heroes;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class GlancesBackTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject hero = new("Hero") { new GlancesBack(), Figure.Create(Outfit.Player).Animated() };

    public GlancesBackTests()
    {
        Scenes.Active.Add(new SceneObject("Camera", new Vector3(0, 8, -10), new(38, 0, 0)) { new OutputCamera() });
        Scenes.Active.Add(hero);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void He_looks_at_us_at_first_when_he_rests_and_at_a_success_but_ahead_while_he_walks()
    {
        // Each call goes on from the state that the one before left, so the order and the frame
        // counts belong to the test.
        Assert.True(LooksAtUs(60), "at first");
        Assert.False(LooksAtUs(120, walks: true));
        Assert.True(LooksAtUs(170), "after two seconds of rest");
        Assert.False(LooksAtUs(60, walks: true));
        GlancesBack.Now();
        Assert.True(LooksAtUs(50, walks: true), "at a success");
        Assert.False(LooksAtUs(150, walks: true));
        // LooksAtUs is already false at -.5, so this asks for more: .97 means within about 14
        // degrees of straight ahead.
        Assert.True(hero.FindDeep("Neck")!.Transform.Forward.Z > .97f, "his head is not quite back");
        Assert.True(LooksAtUs(90, walks: true), "on a long way");
    }

    /// <summary>Who strikes looks at his aim, also on the spot.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void He_turns_round_to_us_while_he_has_nothing_to_do(bool strikes, bool comesRound)
    {
        world.Step(2);
        hero.GetInChildren<Animator>()!.Set("harvesting", strikes);
        LooksAtUs(90);
        var chest = hero.FindDeep("Hips")!.Transform;
        // Below -.7 the body itself has come round by more than 134 degrees, which a turn of the
        // head alone would not show.
        Assert.Equal(comesRound, chest.Forward.Z < -.7f);
        LooksAtUs(40, walks: true);
        // Once he walks towards positive z his hips must point that way again, to within about 26
        // degrees.
        Assert.True(chest.Forward.Z > .9f, "he walks backwards");
    }

    /// <summary>Whichever way an actor goes, his face can be seen; and who looks at us anyhow isn't turned.</summary>
    [Theory, InlineData(0), InlineData(30), InlineData(-45), InlineData(180), InlineData(150)]
    public void No_actor_shows_us_only_his_back(float heading)
    {
        var actor = new SceneObject("Actor", angles: new(0, heading, 0)) { new GlancesBack { IsActor = true }, PlainFigure.Create(Outfit.Player) };
        Scenes.Active.Add(actor);
        world.Step(2);
        for (int i = 0; i < 200; i++)
        {
            // He really walks, 4 units in all, along his own heading; a turn of the body must not
            // change that direction.
            actor.Transform.Position += actor.Transform.Forward * .02f;
            world.Step();
        }

        // 1 would be his back and -1 his face; .2 still allows a little less than side on. The
        // lower bound leaves room for rounding.
        Assert.InRange(actor.FindDeep("Neck")!.Transform.Forward.Z, -1.01f, .2f);
        // At 180 and 150 he faces us already, so his hips stay in line with the actor; at 0, 30
        // and -45 they must not.
        Assert.Equal(MathF.Abs(heading) > 90, Vector3.Dot(actor.FindDeep("Hips")!.Transform.Forward, actor.Transform.Forward) > .99f);
    }

    /// <summary>We were on his right a moment ago and are on his left now, a little behind him: he takes the short way round.</summary>
    [Theory, InlineData(100, -70), InlineData(-100, 70)]
    public void Who_has_turned_on_his_heel_still_comes_round_to_us(float before, float after)
    {
        hero.Transform.Angles = new(0, before, 0);
        LooksAtUs(40, walks: true);
        // We are at about 180. From 100 that was 80 degrees further up; from -70 it is 110 down,
        // but 250 if he kept to the old side.
        hero.Transform.Angles = new(0, after, 0);
        LooksAtUs(90);
        Assert.True(hero.FindDeep("Hips")!.Transform.Forward.Z < -.7f);
    }

    /// <summary>Flat in the air he would show nothing but his cap, and once he stands again his head is his own.</summary>
    [Fact]
    public void Who_lies_flat_lifts_his_head_to_us()
    {
        bool isFlat = true;
        var flier = new SceneObject("Flier", new Vector3(2, 0, 0), new(90, 0, 0))
        {
            new GlancesBack { LiesFlat = () => isFlat, Away = float.PositiveInfinity }, PlainFigure.Create(Outfit.Player),
        };
        Scenes.Active.Add(flier);
        Fly();
        var head = flier.FindDeep("Head")!.Transform;
        // Measured against the line from his head to the camera, as the direction depends on where
        // he has flown; .95 means within about 18 degrees.
        Assert.True(Vector3.Dot(head.Forward, Vector3.Normalize(Stage.Current.Camera.Position - head.Position)) > .95f);
        isFlat = false;
        Fly();
        // His transform is still pitched by 90, so it is LiesFlat and not the pose that decides:
        // the head goes back in line with the body.
        Assert.True(Vector3.Dot(head.Forward, flier.Transform.Forward) > .95f);

        void Fly()
        {
            for (int i = 0; i < 110; i++)
            {
                flier.Transform.Position += new Vector3(0, 0, .05f);
                world.Step();
            }
        }
    }

    private bool LooksAtUs(int frames, bool walks = false)
    {
        for (int i = 0; i < frames; i++)
        {
            if (walks) hero.Transform.Position += new Vector3(0, 0, .05f);
            world.Step();
        }

        // The head has to be more than 120 degrees away from the walking direction; a look to the
        // side is not enough.
        return hero.FindDeep("Neck")!.Transform.Forward.Z < -.5f;
    }
}
