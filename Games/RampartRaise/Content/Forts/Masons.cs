namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The player's people hew bricks before his fort, so that one sees it being built also while he is away. Whoever fights there has the place to
/// himself.
/// </summary>
internal sealed class Masons : Component
{
    private const float Size = .84f, Shore = .5f;

    /// <summary>Once gone, they stay away until the place has been free for so long.</summary>
    private const float Patience = .8f;

    /// <summary>So near beside somebody who fights, and so far before and behind him, they would be in the way.</summary>
    private const float Beside = 1, Before = 1.8f, Behind = 1;

    /// <summary>The part of the picture in which they stand whole, and above the words, as shares of it from the lower left.</summary>
    private static readonly Vector2 SeenFrom = new(.09f, .17f), SeenTo = new(.91f, 1);

    /// <summary>As one sees the yard: how far to the right of it each of them works, how far before it, and how he is turned.</summary>
    private static readonly (float Right, float Before, float Turn)[] Places = [(1.7f, 1.9f, 30), (-1.2f, 2, -26), (2.5f, .1f, 20)];

    /// <summary>What each of them works at, from his feet on: a course of three bricks, two on it, and one on top.</summary>
    private static readonly Vector3[] Wall =
        [new(-.45f, 0, .62f), new(0, 0, .62f), new(.45f, 0, .62f), new(-.22f, .2f, .62f), new(.22f, .2f, .62f), new(.2f, .4f, .62f)];

    private static readonly Gear Trade = new() { Head = FortParts.WoollyHat, Right = Tools.Hammer };

    private readonly List<Transform> _people = [];
    private readonly float[] _backAt = new float[Places.Length];
    private Vector3 _away;

    public required RampartRaiseEngine Engine { get; init; }
    public required Battlefield Field { get; init; }

    protected override void OnCreated()
    {
        _away = Field.View;
        var (yard, right) = (new Vector3(Field.Homes[Sides.Player].X, 0, Field.Homes[Sides.Player].Y), new Vector3(_away.Z, 0, -_away.X));
        for (int i = 0; i < Places.Length; i++)
        {
            var place = yard + right * Places[i].Right - _away * Places[i].Before;
            if (!Field.IsFree(new(place.X, place.Z), Shore)) continue;
            var mason = Build(i, place, Field.CameraHeading + 180 + Places[i].Turn);
            _people.Add(mason.Transform);
            Object.Add(mason);
        }
    }

    protected override void OnLateUpdate()
    {
        for (int i = 0; i < _people.Count; i++)
        {
            var mason = _people[i];
            if (!IsWhole(mason.Position) || IsInTheWay(mason.Position)) _backAt[i] = Clock.Time + Patience;
            mason.LocalScale = new(Clock.Time < _backAt[i] ? 0 : Size);
        }
    }

    private static bool IsWhole(Vector3 place)
    {
        var seen = Stage.Current.ScreenPoint(place);
        var share = new Vector2(seen.X, seen.Y) / GameView.Size;
        return share == Vector2.Clamp(share, SeenFrom, SeenTo);
    }

    private bool IsInTheWay(Vector3 place)
    {
        if (Engine.HasEnded) return true;
        foreach (var fighter in Engine.RampartRaiseCharacters)
        {
            if (fighter == null) continue;
            var way = SeenPlace.Of(fighter) - place;
            float behind = Vector3.Dot(way, _away);
            if (behind < Before && behind > -Behind && (way - _away * behind).LengthSquared() < Beside * Beside) return true;
        }

        return false;
    }

    /// <summary>Somebody who hammers, in the colour of his side.</summary>
    public static SceneObject Hammering(int number, int side)
    {
        var figure = PlainFigure.Create(Outfit.Guest(number) with { Shirt = Sides.Colours[side], HairColour = Palette.WoodDark }, Trade);
        figure.Add(new ClipPlayer(FigureClips.Chop) { PlaysAtOnce = true });
        return new("Mason") { figure, new GlancesBack { IsActor = true, HoldsHeadUp = .7f }, new ContactShade { Radius = .34f } };
    }

    private static SceneObject Build(int number, Vector3 place, float heading)
    {
        var mason = Hammering(number, Sides.Player);
        (mason.Transform.LocalPosition, mason.Transform.LocalAngles, mason.Transform.LocalScale) = (place, new(0, heading, 0), new(Size));
        foreach (var at in Wall) mason.Add(new SceneObject("Brick", at) { FortParts.Brick.Drawn() });
        return mason;
    }
}
