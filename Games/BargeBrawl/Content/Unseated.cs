namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Says why somebody whom the player has reached stays in the water: there is no free seat, and wood makes one.</summary>
internal sealed class Unseated : Component
{
    private const float Seconds = 1.9f, Pause = 6, Height = 1.9f, Near = 1.8f, PopSeconds = .25f;

    private static readonly Template Sign = new(static () => new("Unseated")
    {
        new WorldPanel { Nearness = 4, SortOrder = 3 }, new Fading { After = Seconds }, new Yielding(),
        new SceneObject("Bubble", RectTransform.At(Anchor.Centre, Anchor.Bottom, 0, 0, 262, 84))
        {
            new BubbleFace { Radius = 28 }, Widgets.Icon(RectTransform.At(Anchor.Left, 10, 4, 70, 70), "Log"),
            Widgets.Text(RectTransform.Fill(80, 4, 14, 4), "Needs a seat", Theme.Plain(30)),
        },
    });

    private float quietUntil;

    public required CharacterResourceBehaviour Person { get; init; }

    protected override void OnCreated() => Person.PushedDown += Explain;

    private void Explain()
    {
        if (Clock.Time < quietUntil || !IsBesidePeacefulPlayer()) return;
        quietUntil = Clock.Time + Pause;
        var sign = Sign.Create(Transform.Position with { Y = Height }, Quaternion.Identity);
        sign.Transform.LocalScale = default;
        sign.Transform.TweenScale(1, PopSeconds).Ease(Ease.OutBack);
    }

    /// <summary>In a fight there is enough to look at.</summary>
    private bool IsBesidePeacefulPlayer()
    {
        var player = Scenes.FindAll<RaftBehaviour>().Find(static raft => raft.IsPlayerRaft);
        if (player == null || player.CurrentPrimaryTargetsOfAllCannons.Any()) return false;
        foreach (var piece in player.Pieces)
            if (Vector3.Distance(piece.Transform.Position, Transform.Position) < Near) return true;
        return false;
    }

    /// <summary>While the island is shown, it would hang huge before the camera, and nobody needs a seat any more.</summary>
    private sealed class Yielding : Component
    {
        protected override void OnUpdate()
        {
            if (Scenes.Find<BargeBrawlMessageUIRoot>() != null) Object.Destroy();
        }
    }
}
