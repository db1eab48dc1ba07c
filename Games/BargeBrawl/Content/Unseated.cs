namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Shows why somebody whom the player has reached stays in the water: he thinks of the wood that makes a seat.</summary>
internal sealed class Unseated : Component
{
    private const float Seconds = 1.9f, Pause = 6, Height = 1.5f, Near = 1.8f, PopSeconds = .25f;

    /// <summary>Where a sign is whole: elsewhere the edge or a counter would cut it off.</summary>
    private const float Aside = .16f, Low = .14f, High = .72f;

    private static readonly Template Sign = new(static () => new("Unseated")
    {
        new WorldPanel { Nearness = 1, SortOrder = 3 }, new Fading { After = Seconds }, new Yielding(),
        new SceneObject("Bubble", RectTransform.At(Anchor.Centre, Anchor.Bottom, 0, 0, 72, 66))
        {
            new BubbleFace { Radius = 24 }, Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 3, 56, 56), "Log"),
        },
    });

    private float quietUntil;

    public required CharacterResourceBehaviour Person { get; init; }

    protected override void OnCreated() => Person.PushedDown += Explain;

    private void Explain()
    {
        if (Clock.Time < quietUntil || !IsBesidePlayer()) return;
        quietUntil = Clock.Time + Pause;
        if (Scenes.Find<Rearming>() is { } advisor) advisor.AskForSeat();
        if (!IsWellInPicture() || Scenes.FindAll<Yielding>().Count > 0) return;
        var sign = Sign.Create(Transform.Position with { Y = Height }, Quaternion.Identity);
        sign.Transform.LocalScale = default;
        sign.Transform.TweenScale(1, PopSeconds).Ease(Ease.OutBack);
    }

    private bool IsBesidePlayer()
    {
        var player = Scenes.FindAll<RaftBehaviour>().Find(static raft => raft.IsPlayerRaft);
        if (player == null) return false;
        foreach (var piece in player.Pieces)
            if (Vector3.Distance(piece.Transform.Position, Transform.Position) < Near) return true;
        return false;
    }

    private bool IsWellInPicture()
    {
        var camera = OutputCamera.Main;
        if (camera == null) return true;
        var place = camera.WorldToScreen(Transform.Position with { Y = Height });
        float across = place.X / GameView.Width, up = place.Y / GameView.Height;
        return across is > Aside and < 1 - Aside && up is > Low and < High && IsFree(camera, Transform.Position with { Y = Height });
    }

    /// <summary>Whether it lies on nobody's face.</summary>
    private static bool IsFree(OutputCamera camera, Vector3 sign)
    {
        const float overhead = 1.1f, high = .5f, room = .11f;
        var place = camera.WorldToScreen(sign + Vector3.UnitY * high);
        foreach (var person in Scenes.FindAll<CharacterResourceBehaviour>())
        {
            var face = camera.WorldToScreen(person.Transform.Position + Vector3.UnitY * overhead);
            if (person.IsCollected && Vector2.Distance(new(face.X, face.Y), new(place.X, place.Y)) < room * GameView.Height) return false;
        }

        return true;
    }

    /// <summary>
    /// Goes before it lies on somebody's face. While the island is shown, it would hang huge before the camera, and nobody needs a seat any more.
    /// </summary>
    private sealed class Yielding : Component
    {
        private const float BetweenLooks = .1f;

        private float next;

        protected override void OnUpdate()
        {
            if (Clock.Time < next) return;
            next = Clock.Time + BetweenLooks;
            var camera = OutputCamera.Main;
            if (Scenes.Find<BargeBrawlMessageUIRoot>() != null || (camera != null && !IsFree(camera, Transform.Position))) Object.Destroy();
        }
    }
}
