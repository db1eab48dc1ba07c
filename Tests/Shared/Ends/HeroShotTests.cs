/*
 * Checks the camera shot that the end screen makes of the hero once About has tied the two
 * together. Each test places the hero, lets the game's camera settle for two steps, shows the
 * screen and then measures Stage.Current, the picture that is really put out, and not the scene's
 * own camera. The game's camera stands at z -12 and looks towards positive z, so a hero who faces
 * that way turns his back on it until the shot changes that.
 */
namespace Quandrel.Tests.Shared.Ends;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class HeroShotTests : IDisposable
{
    private readonly World world = new();
    private readonly OutputCamera camera = new();
    private readonly SceneObject hero = Figure.Create(Outfit.Player, "Hero"), won;

    public HeroShotTests()
    {
        hero.Transform.Position = new(7, 0, 9);
        won = EndScreens.Won(new EndKeys { Next = static () => { }, Leave = static () => { } }).About(hero);
        Scenes.Active.Add(new SceneObject("Camera", new Vector3(0, 18, -12), new(52, 20, 0)) { camera });
        Scenes.Active.Add(hero);
        Scenes.Active.Add(won);
    }

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(540, 960, 0)]
    [InlineData(720, 960, 0)]
    [InlineData(540, 960, 20)]
    public void The_winner_stands_between_title_and_keys_and_looks_at_us(float width, float height, float bend)
    {
        GameView.Resize(width, height);
        // A bend of 20 moves what is drawn away from its flat place, which is why feet and hat are
        // measured with CurvedScreenPoint below.
        CurvedWorld.Current = new(bend, 0, Vector3.Zero);
        world.Step(2);
        // Kept for the exact comparison at the end: one step after Hide the picture must be the
        // game's own again, with no way back in between.
        var before = Stage.Current.Camera;
        won.Require<EndScreen>().Show("All 12 coins!");
        world.Step(240);

        var place = hero.Transform.Position;
        float feet = Stage.Current.CurvedScreenPoint(place).Y, hat = Stage.Current.CurvedScreenPoint(place + new Vector3(0, Figure.Height, 0)).Y;
        float keys = ((RectTransform)won.FindDeep("Leave")!.Transform).ScreenRect.Top, texts = won.FindDeep("Message")!.Require<Label>().ScreenText.Y;
        // Screen Y grows upwards, so from below come keys, feet, hat and message. He must also
        // fill more than half of the gap: with keys at 200 and message at 700 he has to be over
        // 250 high.
        Assert.True(feet > keys && hat < texts && hat - feet > (texts - keys) / 2, $"from {feet} to {hat}, free from {keys} to {texts}");
        // The tolerance is a twentieth of the width, 27 at 540 and 36 at 720.
        Assert.Equal(width / 2, Stage.Current.ScreenPoint(hero.Transform.Position).X, width * .05f);
        // Forwards that point against each other give -1; -.9 allows about 26 degrees beside that.
        Assert.True(Vector3.Dot(hero.Transform.Forward, Stage.Current.Camera.Forward) < -.9f, "turns his back on us");

        won.Require<EndScreen>().Hide();
        world.Step();
        Assert.Equal(before, Stage.Current.Camera);
        Assert.Equal(Vector3.UnitZ, hero.Transform.Forward);
    }

    /// <summary>The game may send its own camera to the other side of him at the same moment.</summary>
    [Fact]
    public void The_picture_goes_its_way_without_a_jump_wherever_the_games_camera_goes()
    {
        world.Step(2);
        won.Require<EndScreen>().Show();
        world.Step(2);
        var (last, farthest) = (Stage.Current.Camera.Position, 0f);
        for (int i = 0; i < 120; i++)
        {
            // Moves the game's camera by more than 50 units in one frame while the shot is under
            // way; a picture that took over this place directly would break the limit of 1 below.
            if (i == 10) (camera.Transform.Position, camera.Transform.Angles) = (new(7, 12, 40), new(30, 180, 0));
            world.Step();
            farthest = MathF.Max(farthest, Vector3.Distance(last, Stage.Current.Camera.Position));
            last = Stage.Current.Camera.Position;
        }

        // The lower bound proves that the picture moved at all, the upper one that no single frame
        // moved it by more than one unit.
        Assert.InRange(farthest, .01f, 1);
    }

    [Fact]
    public void Who_was_out_of_the_picture_is_in_it_from_the_first_moment()
    {
        // Puts him behind the game's camera, so a shot that set out from its view would miss him
        // at first.
        hero.Transform.Position = new(2, 0, -30);
        world.Step(2);
        won.Require<EndScreen>().Show();
        world.Step(2);
        for (int i = 0; i < 120; i++)
        {
            world.Step();
            var face = Stage.Current.ScreenPoint(hero.Transform.Position + new Vector3(0, 1, 0));
            // Depth is checked as well, since a point behind a camera can still project inside the
            // picture's bounds.
            Assert.True(face.Z > 0 && face.X > 0 && face.X < GameView.Width && face.Y > 0 && face.Y < GameView.Height, $"{face} after {i} frames");
        }
    }

    [Fact]
    public void Who_looks_at_us_already_does_not_look_over_his_shoulder()
    {
        hero.Add(new GlancesBack());
        world.Step(2);
        won.Require<EndScreen>().Show();
        world.Step(90);
        var head = hero.FindDeep("Neck")!.Transform;
        for (int i = 0; i < 400; i++)
        {
            world.Step();
            // -.5 lets the head turn up to 60 degrees away from us; a glance back over the
            // shoulder goes beyond that.
            Assert.True(Vector3.Dot(head.Forward, Stage.Current.Camera.Forward) < -.5f, $"looks away after {i} frames");
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_is_looked_for_behind_something_solid(bool hasCollider)
    {
        hero.Transform.Position = Vector3.Zero;
        var before = Angles3.ToRotation(0, 20, 0);
        // Turned by the camera's own 20 degrees, this lies 2.5 from his face on the camera's side,
        // where a shot from straight ahead would look through it.
        var place = Vector3.Transform(new(0, 1, -2.5f), before);
        // One obstacle has a collider and nothing drawn, the other is drawn and has no collider,
        // so each way of being solid is tested alone.
        Scenes.Active.Add(hasCollider ? new SceneObject("Ball", place) { new SphereCollider { Radius = 1.2f } }
            : new("Balloon", place, scale: 2.4f) { Diner.Puff.Drawn() });
        world.Step(2);
        won.Require<EndScreen>().Show();
        world.Step(240);
        Vector3 face = hero.Transform.Position + new Vector3(0, 1, 0), way = Vector3.Normalize(Stage.Current.Camera.Position - face);
        float past = (face + way * Vector3.Dot(place - face, way) - place).Length();
        Assert.True(past > 1.2f, $"{past} past its middle");
    }
}
