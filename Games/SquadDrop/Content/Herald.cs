/*
 * Announces the next wave in a bubble with a model, a number and a name. Build makes one hidden
 * portrait for each kind of troop in the battle's waves; OnUpdate then asks Marshal.Coming in each
 * frame and only switches between them. The herald sits on the canvas and not in the bubble, so it
 * isn't switched off together with it.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A bubble over the enemy's castle: who will come out next, and how many, in time to send somebody who beats them.</summary>
internal sealed class Herald : Component
{
    private const float Wide = 196, High = 168, ModelScale = 74, PopSeconds = .25f;

    /// <summary>From the upper edge's middle: beside the keep of his castle, and above those who fight.</summary>
    private const float Beside = 74, Below = 104;

    private readonly Dictionary<Troop, SceneObject> faces = [];
    private Wave? shown;

    public required Marshal Marshal { get; init; }
    public required SceneObject Bubble { get; init; }
    public required Label Count { get; init; }
    public required Label Name { get; init; }

    public static SceneObject Build(Marshal marshal, Battle battle, Army army)
    {
        Label count = new("", Theme.Plain(58)), name = new("", Theme.Plain(36));
        // Must start inactive: while nobody is coming, OnUpdate finds null equal to null and
        // returns before it could hide an empty bubble.
        var bubble = new SceneObject("Bubble", RectTransform.At(Anchor.Centre, Anchor.Bottom, 0, 0, Wide, High), active: false)
        {
            new BubbleFace { Radius = 38 }, new SceneObject("Count", RectTransform.At(Anchor.TopRight, -14, -27, 84, 70)) { count },
            new SceneObject("Name", RectTransform.At(Anchor.Bottom, 0, 10, Wide, 44)) { name },
        };
        var herald = new Herald { Marshal = marshal, Bubble = bubble, Count = count, Name = name };
        // Several waves may bring the same troop, and a second Add with the same key would throw.
        foreach (var troop in battle.Waves.Select(static wave => wave.Troop).Distinct())
        {
            var view = new ModelView { Scale = ModelScale, Angles = new(-4, 180, 0) };
            var face = new SceneObject(troop.ToString(), RectTransform.At(Anchor.Left, Anchor.Centre, 62, -38, 10, 10), active: false)
            {
                view, new Portrait { Army = army, Troop = troop, View = view },
            };
            herald.faces.Add(troop, face);
            bubble.Add(face);
        }

        return new("Herald", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, SortOrder = 2, CatchesTouches = false }, herald,
            new SceneObject("Place", RectTransform.At(Anchor.Top, Beside, -Below - High, 10, 10)) { bubble },
        };
    }

    protected override void OnUpdate()
    {
        var coming = Marshal.Coming;
        // Compares only what the bubble shows. The time of a wave is left out, because
        // Marshal.Hurry can change it, and the bubble would pop up again for the same news.
        if (coming?.Troop == shown?.Troop && coming?.Count == shown?.Count) return;
        shown = coming;
        // A pop that is still running would otherwise go on scaling the bubble against the new
        // one.
        Bubble.Transform.KillTweens();
        Bubble.SetActive(coming is not null);
        if (coming is null) return;
        foreach (var (troop, face) in faces) face.SetActive(troop == coming.Troop);
        (Count.Text, Name.Text) = ($"x{coming.Count}", coming.Count == 1 ? Skills.NameOf(coming.Troop) : Skills.NameOf(coming.Troop) + "s");
        Bubble.Transform.LocalScale = Vector3.Zero;
        Bubble.Transform.TweenScale(1, PopSeconds).Ease(Ease.OutBack);
    }
}
