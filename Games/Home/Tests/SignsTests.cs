/*
 * Walks a player about a home with land for sale and checks the rings he pays in, the prices on
 * the ground and the level on the star. Each test opens a HomeVisit from a saved list of sections,
 * sets or moves the character, and steps so that signs can appear and move before they are
 * measured. The ring tests find their rings below the section visuals and keep those that IsShown
 * accepts; the price tests compare places on the screen or bounds on the ground.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Application.Experience;
using Quandrel.Application.SoftCurrency;
using Quandrel.Home;
using Quandrel.Home.Grid;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Xunit;

/// <summary>What the home shows a player about land for sale, and whether it is true.</summary>
public sealed class SignsTests
{
    private const string ThreeRooms = """{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house", "kitchen", "bedroom"] } }""";

    /// <summary>He goes straight for the ring, wherever he comes from.</summary>
    [Theory]
    [InlineData(1, 12)]
    [InlineData(-1, 12)]
    [InlineData(-8, 20)]
    [InlineData(3, 8)]          // past the swing
    public void Whoever_stands_where_the_ring_was_pays(float x, float z)
    {
        const int coins = 1000;
        using var visit = new HomeVisit(ThreeRooms, coins: coins);
        visit.Character.Position = new(x, 0, z);
        visit.Step(1);
        // Takes the shown ring nearest to him after the first second. It is held as a transform,
        // not as a point, so the walk below heads for wherever the ring is at each step.
        var ring = Scenes.FindAll<GridSectionVisualBehaviour>().Select(static section => section.Object.FindDeep("Stand Here")?.Transform)
            .Where(IsShown).MinBy(ring => Vector3.Distance(ring!.Position, visit.Character.Position))!;
        // Goes .05 each tenth of a second, at most 10 units in 20 seconds, and stops within .2 on
        // the ground. As he walks only while farther off than that, the division never meets a
        // zero length and he cannot overshoot.
        for (int step = 0; step < 200 && ((ring.Position - visit.Character.Position) with { Y = 0 }).Length() > .2f; step++)
        {
            var way = (ring.Position - visit.Character.Position) with { Y = 0 };
            visit.Character.Position += way / way.Length() * Math.Min(.05f, way.Length());
            visit.Step(.1f);
        }

        visit.Step(2);
        // Any amount below the first 1000 will do: it is enough that paying has begun.
        Assert.True(visit.Get<ISoftCurrencyController>().CurrentAmount.CurrentValue < coins, $"Nothing is paid at {visit.Character.Position}");
        Assert.Equal(0, visit.Errors);
    }

    /// <summary>Whoever has to stand in the ring to read its price has paid by then.</summary>
    [Theory]
    [InlineData(0, 12)]
    [InlineData(0, 8)]
    [InlineData(-8, 21)]
    [InlineData(7, 18)]
    public void The_price_is_read_two_steps_before_the_ring(float x, float z)
    {
        using var visit = new HomeVisit(ThreeRooms, coins: 100);
        visit.Character.Position = new(x, 0, z);
        visit.Step(1);
        // The list is fixed before the loop, because moving him and stepping can change which
        // rings are shown. The limit of 6 is measured from the starting place, to which he returns
        // for each ring.
        foreach (var ring in Scenes.FindAll<GridSectionVisualBehaviour>().Select(static section => section.Object.FindDeep("Stand Here")?.Transform)
            .Where(ring => IsShown(ring) && Vector3.Distance(ring!.Position, new(x, 0, z)) < 6).ToList())
        {
            visit.Character.Position = new(x, 0, z);
            visit.Step(1);
            Vector3 Way() => (ring!.Position - visit.Character.Position) with { Y = 0 };
            // Stops two units short, so that the price is judged before he is in the ring. .08 at
            // 60 steps a second is 4.8 units a second, and 200 steps reach 16 units.
            for (int step = 0; step < 200 && Way().Length() > 2; step++)
            {
                visit.Character.Position += Vector3.Normalize(Way()) * .08f;       // as fast as he runs
                visit.Step(1 / 60f);
            }

            var price = ring!.Object.FindDeep("Price")!;
            var seen = HomeVisit.Pixel(price.Transform.Position);
            Assert.True(price.IsActive && price.Transform.LocalScale.X > .6f, $"No price before the ring at {ring.Position}");
            // The price must also be on the screen: clear of the outer tenth at either side, and
            // of the last tenth of the height.
            Assert.InRange(seen.X, GameView.Width * .1f, GameView.Width * .9f);
            Assert.InRange(seen.Y, 0, GameView.Height * .9f);
        }

        Assert.Equal(0, visit.Errors);
    }

    /// <summary>The star stayed at 3 for as long as somebody was at home.</summary>
    [Fact]
    public void A_level_that_is_reached_in_the_shop_is_shown_at_home()
    {
        using var visit = new HomeVisit();
        var experience = visit.Get<IExperienceController>();
        _ = experience.AddExperience(experience.ExperienceStatus.CurrentValue.ExperienceNeeded, "shop");
        Assert.True(experience.LevelUp());
        // Asked without a step in between, so the label must have changed by the time LevelUp
        // returns.
        Assert.Equal("2", Scenes.Find<MainButtonsUIRoot>()!._levelText.Text);
    }

    /// <summary>He walks all over his land; nothing that tells him a price lies below a key.</summary>
    [Fact]
    public void No_price_lies_below_a_key()
    {
        using var visit = new HomeVisit(ThreeRooms);
        var display = Scenes.Find<MainButtonsUIRoot>()!;
        var covered = new List<string>();
        int seen = 0;
        // Six columns by six rows, 4 units apart, make 36 places, with 1.5 seconds at each for the
        // signs to settle.
        for (int x = -10; x <= 10; x += 4)
            for (int z = 0; z <= 20; z += 4)
            {
                visit.Character.Position = new(x, 0, z);
                visit.Step(1.5f);
                foreach (var price in Scenes.FindAll<GroundText>())
                {
                    // A price shrunk to almost nothing cannot be read, so it can neither be
                    // covered nor count as seen.
                    if (price.Transform.Scale.X < .1f) continue;
                    var place = HomeVisit.Pixel(price.Transform.Position);
                    var keys = display._leftButtons.Concat(display._rightButtons).Where(static key => key.Object.IsActive);
                    if (place.Y > 0 && place.Y < GameView.Height) seen++;
                    if (keys.Any(key => key.ScreenRect.Contains(new(place.X, place.Y)))) covered.Add($"{price.Text} from {x}, {z}");
                }
            }

        // Without this, a home that shows no prices would pass, as nothing could then be covered.
        Assert.True(seen > 20);
        Assert.Empty(covered);
    }

    /// <summary>He looks at it from the back of his house, and the price comes as far back as it may.</summary>
    [Fact]
    public void No_price_lies_below_what_stands_on_the_land_already()
    {
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house"] } }""");
        foreach (float x in (float[])[-3.5f, 0, 3.5f])
        {
            visit.Character.Position = new(x, 0, 23.2f);
            visit.Step(2);
            // Gathers the meshes of whatever on the land has a contact shade, and below them those
            // of the digits; the count of both is checked so that the comparison is not an empty
            // one.
            var things = Scenes.FindAll<GridSectionVisualBehaviour>().SelectMany(static section => section.Object.Find("Land")!.Children)
                .Where(static thing => thing.Get<ContactShade>() != null)
                .SelectMany(static thing => thing.GetAllInChildren<MeshRenderer>()).ToList();
            var digits = Scenes.FindAll<GroundText>().SelectMany(static price => price.Object.GetAllInChildren<MeshRenderer>()).ToList();
            Assert.True(things.Count > 4 && digits.Count > 4);
            foreach (var digit in digits) Assert.DoesNotContain(things, thing => Covers(thing.Bounds, digit.Bounds));
        }
    }

    /// <summary>
    /// Compares the two as seen from above: they must overlap in both X and Z, and height is
    /// ignored. Edges that only touch do not count: a thing from 0 to 1 does not cover a digit from
    /// 1 to 2.
    /// </summary>
    private static bool Covers(Bounds thing, Bounds digit) =>
        thing.Min.X < digit.Max.X && digit.Min.X < thing.Max.X && thing.Min.Z < digit.Max.Z && digit.Min.Z < thing.Max.Z;

    /// <summary>
    /// A missing ring gives null, and null &gt; .5f is false, so whatever passes is not null and
    /// callers may use it without asking again.
    /// </summary>
    private static bool IsShown(Transform? ring) => ring?.LocalScale.X > .5f;
}
