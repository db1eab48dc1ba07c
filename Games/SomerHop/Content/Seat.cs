namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A piece of furniture to land on. It gives way a little under whoever comes, may float to and fro, and burns while it goes down. Its place is
/// where one stands.
/// </summary>
public sealed class Seat : Component
{
    private const float Period = 4.4f, DriftPeriod = 7, Thick = 1.6f, Deep = 1, Dent = .10f, Squash = .07f;
    private const float HighestAlone = 1.3f, HighestSmallAlone = .85f, MostForFurniture = .55f;

    /// <summary>Whoever hops on after a moment finds the next one where this one was: they come up one after the other.</summary>
    private const float Moment = .6f, PhasePerUnit = -MathF.Tau / Period * (SomerHopPlayer.JUMP_SECONDS + Moment) / 2;

    private const int Flames = 5, Tries = 12;

    private Vector3 offset;
    private SceneObject? fire;

    /// <summary>Half of what carries, along the way.</summary>
    public required float Reach { get; init; }
    public required Stop Stop { get; init; }
    public required SceneObject Look { get; init; }
    public float Phase { get; init; }

    /// <summary>A piece that is tall enough to reach the floor, or two or three on top of each other.</summary>
    public static SceneObject Build(Stop stop, float x, Random random, List<Furniture> latest)
    {
        var look = new SceneObject("Look");
        Furniture? top = null;
        for (float height = stop.Height; top is null || height > 0;)
        {
            var piece = Choose(stop, height, random, latest);
            top ??= piece;
            height -= piece.Height;
            float turn = piece.Turn * (random.Next(2) == 0 ? 1 : .6f), lean = height <= 0 && piece == top ? random.Next(-3, 4) : 0;
            var place = new Vector3(0, height - stop.Height, 0);
            look.Add(new SceneObject(piece.Look.Name, place, new(0, turn, lean), piece.Size) { piece.Draw(random) });
        }

        return new("Seat", new Vector3(x, stop.Height, 0))
        {
            new Seat { Reach = top.Reach, Stop = stop, Look = look, Phase = x * PhasePerUnit },
            new BoxCollider { Size = new(top.Reach * 2, Thick, Deep), Centre = new(0, -Thick / 2, 0) }, look,
        };
    }

    private static Furniture Choose(Stop stop, float height, Random random, List<Furniture> latest)
    {
        if (stop.Dive > MostForFurniture) return Furniture.Whale;
        var fitting = Array.FindAll(stop.IsSmall ? Furniture.Small : stop.TakesTwo ? Furniture.Broad : Furniture.Wide,
            piece => (piece.Height > height || height > (stop.IsSmall ? HighestSmallAlone : HighestAlone)) && piece.Height < height + .85f);
        var piece = fitting[random.Next(fitting.Length)];
        for (int i = 0; i < Tries && latest.Contains(piece); i++) piece = fitting[random.Next(fitting.Length)];
        latest.Add(piece);
        if (latest.Count > 3) latest.RemoveAt(0);
        return piece;
    }

    /// <summary>Where it will be in a while, as far as it moves by itself.</summary>
    public Vector3 PlaceIn(float seconds) => Transform.Position - offset + OffsetAt(Clock.Time + seconds);

    /// <summary>Somebody has landed.</summary>
    public void GiveWay()
    {
        Look.Transform.CompleteTweens();
        Look.Transform.TweenPunchPosition(new(0, -Dent, 0), .45f, 3, .5f);
        Look.Transform.TweenPunchScale(new(Squash, -Squash, Squash), .45f, 3, .5f);
    }

    protected override void OnUpdate()
    {
        var next = OffsetAt(Clock.Time);
        if (next != offset)
        {
            Transform.Position += next - offset;
            offset = next;
        }

        if (fire == null && Get<SomerHopSink>() != null) Burn();
    }

    private Vector3 OffsetAt(float time)
    {
        if (Stop.IsStill) return Vector3.Zero;
        return new(Stop.Drift * MathF.Sin(time * MathF.Tau / DriftPeriod + Phase), Stop.Dive * MathF.Cos(time * MathF.Tau / Period + Phase), 0);
    }

    /// <summary>Flames stand around it on the lava, and climb as it goes down.</summary>
    private void Burn()
    {
        fire = new SceneObject("Fire");
        for (int i = 0; i < Flames; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .4f) * MathF.Tau / Flames);
            fire.Add(new SceneObject("Flame", new Vector3(cos * (Reach + .1f), 0, sin * .62f), new(0, HopScene.Heading, 0), 0)
            {
                Embers.Flame.Airy(), new Flickering { Phase = i * 1.3f, Size = .8f + i % 3 * .25f },
            });
        }

        Object.Add(fire);
        fire.Add(new Lying());
    }
}
