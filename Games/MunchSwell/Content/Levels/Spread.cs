namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Lays food out in patterns, since a level is a picture before it is eaten. Places are x and z; everything keeps its natural size unless told
/// otherwise.
/// </summary>
internal sealed class Spread
{
    /// <summary>Larger things are bumped into by their true outline.</summary>
    private const float Bulky = 1.3f, LeastShade = .3f, Shade = .62f, Clear = .9f, Crowded = .46f, Margin = .7f;

    /// <summary>What is flatter than this may be walked over, such as plates.</summary>
    private const float Flat = .12f;
    private const int Tries = 40;

    /// <summary>Side of the squares that have one dish each, and how many of them there are from beyond the edge to the middle.</summary>
    private const float Helping = 1.3f, Helpings = 13;

    public static readonly Rgba[] Rainbow = [0xFF7E9E, 0xFF9A5C, 0xFFD257, 0x8ED66A, 0x6FD3D0, 0xB597F5];

    private readonly SceneObject food = new("Food");
    private readonly List<(Vector2 At, float Reach)> taken = [(new(Setting.Start.X, Setting.Start.Z), Clear)];
    private readonly Dictionary<MeshRecipe, Thing> things = Things.All.ToDictionary(static thing => thing.Look);
    private readonly Dictionary<MeshRecipe, Dish[]> menus = [];
    private int served;

    public SceneObject Food => food;

    /// <summary>
    /// From now on a thing is only the measure of what lies in its place: these dishes, each as large as it. What lies together is of one kind.
    /// </summary>
    public Spread Serve(MeshRecipe measure, params Dish[] menu)
    {
        menus[measure] = menu;
        return this;
    }

    public Spread Put(MeshRecipe look, float x, float z, float size = 1, float turn = 0, Rgba? tint = null)
    {
        food.Add(Make(look, new(x, 0, z), turn, size, tint));
        Take(look, x, z, size);
        return this;
    }

    /// <summary>A skin to borrow. It stands there as it would look, on a golden ring.</summary>
    public Spread Gift(MunchSwellSkinConfig skin, float x, float z)
    {
        const float small = .62f;
        food.Add(new SceneObject("Gift", new Vector3(x, 0, z))
        {
            new SkinGift { _skinConfig = skin, _config = Courses.Config },
            new SphereCollider { Radius = .5f, Centre = new(0, .4f, 0), IsTrigger = true },
            new SceneObject("Ring", scale: .9f) { Play.Ring.Drawn(Palette.Yellow) },
            new SceneObject("Turning", scale: small)
            {
                new Whirling { DegreesPerSecond = 110 },
                new SceneObject("Hopping") { new Bobbing { Height = .3f }, skin._uiCharacterVisuals.Create() }
            },
        });
        taken.Add((new(x, z), small));
        return this;
    }

    /// <summary>Evenly on a line, looking at whoever comes.</summary>
    public Spread Row(MeshRecipe look, int count, Vector2 from, Vector2 to, float size = 1, params Rgba[] tints)
    {
        for (int i = 0; i < count; i++)
        {
            var at = Vector2.Lerp(from, to, count > 1 ? i / (count - 1f) : .5f);
            Put(look, at.X, at.Y, size, 180 + i * 47 % 24 - 12, TintOf(tints, i));
        }

        return this;
    }

    /// <summary>A field whose columns have one colour each, every second row moved by half a step where it is staggered.</summary>
    public Spread Field(MeshRecipe look, Vector2 middle, int columns, int rows, float gap, float size = 1, float turn = 0, bool isStaggered = false,
        params Rgba[] tints)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                float x = (column - (columns - 1) / 2f + (isStaggered ? row % 2 * .5f - .25f : 0)) * gap,
                    z = (row - (rows - 1) / 2f) * gap * (isStaggered ? .87f : 1);
                Put(look, middle.X + x * cos + z * sin, middle.Y - x * sin + z * cos, size, turn + column * 50 + row * 20, TintOf(tints, column));
            }

        return this;
    }

    /// <summary>A circle, each looking away from its middle.</summary>
    public Spread Ring(MeshRecipe look, Vector2 middle, float radius, int count, float size = 1, float turn = 0, params Rgba[] tints)
    {
        for (int i = 0; i < count; i++)
        {
            float angle = i * 360f / count + turn;
            var (x, z) = MathF.SinCos(angle * MathF.PI / 180);
            Put(look, middle.X + x * radius, middle.Y + z * radius, size, angle, TintOf(tints, i));
        }

        return this;
    }

    /// <summary>A round patch, as seeds sit in a sunflower.</summary>
    public Spread Patch(MeshRecipe look, Vector2 middle, float radius, int count, float size = 1, params Rgba[] tints)
    {
        for (int i = 0; i < count; i++)
        {
            float far = radius * MathF.Sqrt((i + .5f) / count);
            var (x, z) = MathF.SinCos(i * Kit.Golden);
            Put(look, middle.X + x * far, middle.Y + z * far, size * (.92f + i * 7 % 5 * .04f), i * 77, TintOf(tints, i));
        }

        return this;
    }

    /// <summary>A line that winds as far aside as the wave is high; each looks along it.</summary>
    public Spread Wave(MeshRecipe look, int count, Vector2 from, Vector2 to, float height, float waves, float size = 1, params Rgba[] tints)
    {
        var way = to - from;
        var aside = Vector2.Normalize(new(-way.Y, way.X)) * height;
        for (int i = 0; i < count; i++)
        {
            float share = i / (count - 1f);
            var at = from + way * share + aside * MathF.Sin(share * waves * MathF.Tau);
            float slope = MathF.Cos(share * waves * MathF.Tau) * waves * MathF.Tau;
            var course = way + aside * slope;
            Put(look, at.X, at.Y, size, MathF.Atan2(course.X, course.Y) * 180 / MathF.PI, TintOf(tints, i));
        }

        return this;
    }

    /// <summary>One on top of the other; it falls when it is touched.</summary>
    public Spread Tower(MeshRecipe look, float x, float z, int count, float step, float size = 1, float turn = 0, params Rgba[] tints)
    {
        var tower = Stack("Tower", x, z);
        Take(look, x, z, size);
        for (int i = 0; i < count; i++)
            tower.Add(Make(look, new(MathF.Sin(i * 2.3f) * .03f * size, i * step * size, 0), turn + i * 55, size, TintOf(tints, i)));
        return this;
    }

    /// <summary>Square layers, each one narrower.</summary>
    public Spread Pyramid(MeshRecipe look, float x, float z, int side, float cell, float step, float size = 1, float turn = 0, params Rgba[] tints)
    {
        var pyramid = Stack("Pyramid", x, z);
        taken.Add((new(x, z), side * cell * size * .68f));
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        for (int level = 0; level < side; level++)
            for (int column = 0; column < side - level; column++)
                for (int row = 0; row < side - level; row++)
                {
                    float half = (side - level - 1) / 2f, across = (column - half) * cell * size, along = (row - half) * cell * size;
                    pyramid.Add(Make(look, new(across * cos + along * sin, level * step * size, along * cos - across * sin), turn, size,
                        TintOf(tints, level)));
                }

        return this;
    }

    /// <summary>Those who run for their lives as soon as they could be eaten.</summary>
    public Spread Herd(MeshRecipe look, Vector2 middle, float radius, int count, float size = 1, float speed = 2, params Rgba[] tints)
    {
        for (int i = 0; i < count; i++)
        {
            float far = radius * MathF.Sqrt((i + .5f) / count);
            var (x, z) = MathF.SinCos(i * Kit.Golden + 1);
            food.Add(Runner(ThingOf(look), new(middle.X + x * far, 0, middle.Y + z * far), i * 97, size, speed, TintOf(tints, i)));
            Take(look, middle.X + x * far, middle.Y + z * far, size);
        }

        return this;
    }

    /// <summary>Wherever there is still room around the start, small enough for the first bites: nobody begins on an empty floor.</summary>
    public Spread Starters(MeshRecipe look, params Rgba[] tints)
    {
        const float bite = .19f, from = .7f, to = 3.2f;
        const int count = 170;
        float size = MathF.Min(bite / ThingOf(look).Size, 1.2f), reach = ThingOf(look).Size * size * Crowded;
        for (int i = 0; i < count; i++)
        {
            float far = MathF.Sqrt(float.Lerp(from * from, to * to, (i + .5f) / count));
            var (x, z) = MathF.SinCos(i * Kit.Golden);
            Vector2 at = new(Setting.Start.X + x * far, Setting.Start.Z + z * far);
            if (!taken.Exists(other => other.Reach != Clear && Vector2.Distance(other.At, at) < other.Reach + reach))
                Put(look, at.X, at.Y, size, i * 77, TintOf(tints, i));
        }

        return this;
    }

    /// <summary>Evenly over the whole level, wherever there is still room. Comes last.</summary>
    public Spread Sprinkle(MeshRecipe look, int count, float size = 1, params Rgba[] tints)
    {
        const float first = .7548777f, second = .5698403f;      // no two of their multiples come close to each other
        var extent = ThingOf(look).Extent;
        float reach = MathF.Max(extent.X, extent.Z) * size * Crowded;
        for (int i = 0, tries = taken.Count; i < count && tries < taken.Count + count * Tries; tries++)
        {
            Vector2 at = new((tries * first % 1 * 2 - 1) * (Setting.Wide - Margin - reach),
                (tries * second % 1 * 2 - 1) * (Setting.Deep - Margin - reach));
            if (taken.Exists(other => Vector2.Distance(other.At, at) < other.Reach + reach)) continue;
            Put(look, at.X, at.Y, size, tries * 77, TintOf(tints, i++));
        }

        return this;
    }

    private void Take(MeshRecipe look, float x, float z, float size)
    {
        var extent = ThingOf(look).Extent;
        taken.Add((new(x, z), MathF.Max(extent.X, extent.Z) * size * Crowded));
    }

    private static Dish DishAt(Vector3 place, Dish[] menu)
    {
        int column = (int)(place.X / Helping + Helpings), row = (int)(place.Z / Helping + Helpings);
        return menu[(column * 2 + row * 3) % menu.Length];
    }

    private static Rgba? TintOf(Rgba[] tints, int number) => tints.Length == 0 ? null : tints[number % tints.Length];

    private static SceneObject Runner(Thing thing, Vector3 place, float turn, float size, float speed, Rgba? tint)
    {
        var look = thing.Look.Drawn(tint);
        float measure = thing.Size * size;
        var collider = thing.NewCollider();
        return new SceneObject(thing.Name, place, new(0, turn, 0), size)
        {
            new MunchSwellEdibleBlock
            {
                _preSetRenderer = look, _scaleOverride = measure, _escapeFromPlayer = true, _escapeDistance = 1.1f + measure * 2.2f,
                _calmDistance = 1.9f + measure * 3.4f,
                _escapeSpeed = speed,
            },
            collider, HopClips.Animator(turn), new Fenced { Outline = collider },
            new ContactShade { Radius = Shade * MathF.Sqrt(thing.Extent.X * thing.Extent.Z) },
            new SceneObject("Look") { look },
        };
    }

    private SceneObject Stack(string name, float x, float z)
    {
        var stack = new SceneObject(name, new Vector3(x, 0, z)) { new MunchSwellEdibleStack { _rigidbodyDrag = .05f } };
        food.Add(stack);
        return stack;
    }

    private Thing ThingOf(MeshRecipe look) => things.TryGetValue(look, out var known) ? known : things[look] = new(look, 1);

    private SceneObject Make(MeshRecipe look, Vector3 place, float turn, float size, Rgba? tint)
    {
        if (menus.TryGetValue(look, out var menu))
        {
            var dish = DishAt(place, menu);
            size *= ThingOf(look).Size / ThingOf(dish.Look).Size;
            (look, tint) = (dish.Look, TintOf(dish.Tints, served++));
        }

        var thing = ThingOf(look);
        var made = new SceneObject(thing.Name, place, new(0, turn % 360, 0), size) { look.Drawn(tint) };
        bool isFlat = thing.Extent.Y < thing.Size * Flat;
        if (isFlat) made.Add(new MunchSwellEdibleBlock { _disableCollider = true, _disablePhysics = true });
        if (isFlat || thing.Size * size < Bulky) made.Add(thing.NewCollider());
        if (place.Y == 0 && thing.Size * size > LeastShade)
            made.Add(new ContactShade { Radius = Shade * MathF.Sqrt(thing.Extent.X * thing.Extent.Z) });
        return made;
    }
}
