/*
 * Checks eating, growing, fleeing, guiding and whirling in a world that moves on only when it is
 * stepped. Two tests load scenes of the game; the others put together an eater and food with the
 * helpers at the end and set his position directly. Dispose belongs to each test as well: it fails
 * one that has logged anything other than information.
 */
namespace Quandrel.Tests.Games.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.MunchSwellPrototype;
using Quandrel.Runtime;
using Xunit;

[Collection(nameof(Product.DataFolder))]      // whoever leaves a meal stores it there
public sealed class AppetiteTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees another's objects or log.
    /// </summary>
    private readonly World world = new();

    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level != LogLevel.Information);
        world.Dispose();
    }

    [Fact]
    public void Keeps_what_a_meal_is_worth_beyond_the_next_size_and_grows_by_one_size_at_a_time()
    {
        var eater = Eater();
        // Enough for the meal of 40, and set before the first step because OnStarted copies it.
        eater._eatCapacityBaseValue = 100;
        world.Step();
        Assert.Equal(("LV.1", "0/100"), (eater._levelText.Text, eater._levelProgressText.Text));
        Feed(9.98f);
        Assert.Equal((1, "99/100"), (eater.Level, eater._levelProgressText.Text));
        // 9.98 + 2.02 makes 12: 10 are spent on size 2, 2 are left and show as 20, and the
        // threshold rises to 15.
        Feed(2.02f);
        Assert.Equal((2, "20/150"), (eater.Level, eater._levelProgressText.Text));
        // 42 - 15 leaves 27, which is more than the next threshold of 22.5, yet he stops at size 3
        // until another meal.
        Feed(40);
        Assert.Equal((3, "270/225"), (eater.Level, eater._levelProgressText.Text));

        void Feed(float value)
        {
            // Handed over by Touch, far from his mouth. It counts only when the bite has ended,
            // hence the steps.
            eater.Touch(Food(new(0, 0, 50), value));
            world.Step(40);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Takes_only_what_is_small_enough_each_thing_once_and_the_rest_after_it_has_grown(bool isTornado)
    {
        var eater = Eater(isTornado);
        // So low that the small thing alone brings size 2, which raises the capacity from .3 to
        // .33 and lets in the large one of .32.
        eater._growTheshold = .25f;
        Eatable small = Food(new(0, 0, 3), .28f), large = Food(new(0, 0, 6), .32f);
        world.Step(3);
        int meals = 0;
        eater.Ate += _ => meals++;
        Go(eater, 6);
        Assert.Equal((true, false, 0), (large.IsAlive, large.IsOutlined, meals));
        Go(eater, 3);
        // Gone for the mouth at once, though a storm has not yet counted it.
        Assert.False(small.IsAlive);
        // Away and back again: a thing being eaten must not be taken a second time.
        Go(eater, 0);
        Go(eater, 3);
        // Longer than the 3.1 seconds a storm needs to look at a thing and draw it in.
        world.Step(60 * 4);
        Assert.Equal((1, 2), (meals, eater.Level));
        Go(eater, 6);
        Assert.False(large.IsAlive);
    }

    [Fact]
    public void What_becomes_edible_lights_up_where_it_stands()
    {
        var eater = Eater();
        var food = Food(new(0, 0, 2), .32f);
        Go(eater, -1, 0);
        Assert.False(food.IsOutlined);
        // From .3 to .33, just above the food's .32. He does not move, so only the renewed check
        // of his reach can light it up.
        eater.LevelUp();
        world.Step(3);
        Assert.True(food.IsOutlined);
        Go(eater, 30);
        Assert.False(food.IsOutlined);
    }

    [Fact]
    public void Runs_only_from_somebody_who_has_been_seen_and_calms_down_again()
    {
        var eater = Eater();
        var sheep = Food(new(0, 0, 2), .2f, isAlive: true);
        // Lighting up is also how an animal learns whom to run from. Without it the sheep stays,
        // though he is nearer than its escape distance of 5.
        eater._outlineChecker._showOutline = false;
        Go(eater, -1, 0);
        world.Step(60);
        Assert.Equal(2, sheep.Transform.Position.Z);
        eater._outlineChecker._showOutline = true;
        eater._outlineChecker.UpdateOutline();
        world.Step(60 * 12);
        // It runs until it is 7 away from him at z = 0, and does not start again unless he comes
        // nearer than 5.
        Assert.InRange(sheep.Transform.Position.Z, 6.9f, 7.4f);
    }

    [Fact]
    public void Two_sizes_in_a_row_are_two_sizes()
    {
        var eater = Eater();
        world.Step();
        eater.LevelUp();
        eater.LevelUp();
        world.Step(60);
        // The 5 is 2 + 3, one share for each level reached. It comes out only if the second size
        // starts where the first would have ended.
        Assert.Equal((1 + 1.5f * 5, -13f), (MathF.Round(eater._head.LocalScale.X, 3), MathF.Round(eater._camera.FollowOffset.Z, 3)));
    }

    /// <summary>Whoever eats from the smallest to the largest must never starve before all is gone.</summary>
    [Theory, InlineData(MunchSwellPrototypeContent.FEAST), InlineData(MunchSwellPrototypeContent.STORM)]
    public void The_laid_world_feeds_until_nothing_is_left(string scene)
    {
        new MunchSwellPrototypeContent().Register();
        Scenes.Load(scene).Forget();
        world.Step(20);
        // Values and capacity are set when components start, so they can be read only after the
        // steps above.
        var eater = Scenes.Find<MunchSwellCharacter>()!;
        var sizes = Scenes.FindAll<Eatable>().Select(static food => food.GrowthValue).Order().ToArray();
        float capacity = eater.EatCapacity, threshold = eater.GrowthTheshold, eaten = 0;
        Assert.InRange(sizes.Length, 300, 1500);
        Assert.Contains(Scenes.FindAll<Eatable>(), static food => food.IsOutlined);       // before anybody has moved
        // Does the sums of RegisterMeal and LevelUp without playing, smallest thing first and one
        // size at most for each. If their rules change, this has to change with them.
        foreach (float size in sizes)
        {
            Assert.True(size <= capacity, $"{size} is too large for {capacity}");
            eaten += size;
            if (eaten < threshold) continue;
            (eaten, threshold, capacity) =
                (eaten - threshold, threshold * eater._growThresholdMultiplier, capacity * (1 + eater._eatCapacityLevelMultiplier));
        }
    }

    [Fact]
    public void Who_strays_among_large_things_is_led_back_to_food_and_never_hidden()
    {
        new MunchSwellPrototypeContent().Register();
        Scenes.Load(MunchSwellPrototypeContent.FEAST).Forget();
        world.Step(20);
        MunchSwellCharacter eater = Scenes.Find<MunchSwellCharacter>()!;
        var guide = Scenes.Find<WayToFood>()!;
        var cottage = Scenes.FindAll<Eatable>().FindAll(static thing => !thing._isNPC).MaxBy(static thing => thing.GrowthValue)!;
        // He stands where the largest thing is, long enough for the arrow's patience of .8 seconds
        // to run out.
        Stay(cottage.Transform.Position);
        Assert.True(guide.Arrow.ActiveSelf && guide.Goal!.GrowthValue <= eater.EatCapacity);
        Assert.InRange(cottage._renderer!.Opacity, 0, .5f);
        Stay(guide.Goal.Transform.Position);
        Assert.Equal((false, 1f), (guide.Arrow.ActiveSelf, cottage._renderer.Opacity));

        void Stay(Vector3 place)
        {
            for (int i = 0; i < 120; i++)
            {
                // Set anew before each step, so that he stays there whatever else would move him.
                eater.Transform.Position = place with { Y = 0 };
                world.Step();
            }
        }
    }

    [Fact]
    public void What_whirls_around_a_storm_flies_low_before_its_face_and_high_behind_it()
    {
        var storm = Eater(isTornado: true);
        Scenes.Active.Add(new("Camera", new Vector3(0, 10, -10)) { new OutputCamera() });
        storm.Object.Add(new RoundItsFace { Storm = storm });
        SceneObject[] taken = [new("Before", new Vector3(0, 1, -.6f)), new("Behind", new Vector3(0, 1, .6f))];
        foreach (var thing in taken) storm._suckPoint!.Object.Add(thing);
        // Time to settle before heights are measured.
        world.Step(60);
        for (int i = 0; i < 120; i++)
        {
            world.Step();
            foreach (var thing in taken)
            {
                var place = thing.Transform.Position;
                // The cosine of the angle to the camera's side, which is -z: 1 right before the
                // storm, -1 right behind it. The limits of .8 take in about 37 degrees to either
                // side; heights between them are not checked. It holds only with the storm at the
                // origin.
                float towardsUs = -place.Z / new Vector2(place.X, place.Z).Length();
                if (towardsUs > .8f) Assert.InRange(place.Y, 0, .3f);
                if (towardsUs < -.8f) Assert.InRange(place.Y, 1, 2);
            }
        }
    }

    /// <summary>
    /// He jumps from place to place and touches nothing between them. The steps at each let the
    /// triggers notice him.
    /// </summary>
    private void Go(MunchSwellCharacter eater, params float[] places)
    {
        foreach (float z in places)
        {
            eater.Transform.Position = new(0, 0, z);
            world.Step(3);
        }
    }

    private static Eatable Food(Vector3 place, float value, bool isAlive = false)
    {
        // Sets itself up, as there is no manager here, and keeps the given value unless that is 0.
        // With isAlive it is an animal that can run.
        var food = new Eatable { GrowthValue = value, _preSetup = true, _isNPC = isAlive, _renderer = new() };
        Scenes.Active.Add(new("Food", place) { food, food._renderer, new BoxCollider { IsTrigger = true, Size = new(.3f) } });
        return food;
    }

    private static MunchSwellCharacter Eater(bool isTornado = false)
    {
        SceneObject head = new("Head"), point = new("Point"), texts = new("Texts", RectTransform.Fill()),
            notices = new("Notices", RectTransform.Fill()), shot = new("Shot");
        SceneObject pivot = new("Pivot"), middle = new("Middle");
        head.Add(point);
        head.Add(pivot);
        pivot.Add(middle);
        SoundSource eat = new() { Clip = SoundBook.Crunch }, grow = new() { Clip = SoundBook.LevelUp };
        var camera = new VirtualCamera { FollowOffset = new(0, 10, -10) };
        shot.Add(camera);
        var eater = new MunchSwellCharacter
        {
            _eatPoint = point.Transform, _outlineChecker = null!, _head = head.Transform, _camera = camera, _playerController = new(),
            _levelSlider = new(), _levelText = new(), _levelProgressText = new(),
            _eatEffect = new(static () => new("Effect")), _scaleUpEffect = new(static () => new("Effect")), _eatenTextParent = texts,
            _sizeUpParent = notices,
            _eatenSizeTextTemplate = new(static () => new("Text", RectTransform.Fill()) { new Label() }),
            _sizeUpNotification = new(static () => new("Notice", RectTransform.Fill())),
            _eatSound = eat, _growSound = grow, _eatCollider = new() { Radius = .3f, Height = 1, IsTrigger = true }, _isTornado = isTornado,
            _suckPointsParent = pivot.Transform, _suckPoint = middle.Transform,
        };
        // Eater and checker need each other, so the checker follows once the eater exists, but
        // before either is in the scene and could be called.
        eater._outlineChecker = new() { _character = eater };
        // Stands beside the eater in the scene, not below him; the checker moves it after him in
        // each update.
        Scenes.Active.Add(new("Reach") { eater._outlineChecker, new SphereCollider { Radius = 3, IsTrigger = true } });
        Scenes.Active.Add(shot);
        Scenes.Active.Add(new("Eater")
        {
            eater, eat, head, texts, notices, new SceneObject("Voice") { grow },
            new SceneObject("Mouth") { eater._eatCollider, new Mouth { Eater = eater } }
        });
        return eater;
    }
}
