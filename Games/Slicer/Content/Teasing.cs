namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>At the first cut one of the small ones says what they are there for: nobody can hit them, and nobody has to.</summary>
internal sealed class Teasing : Component
{
    private const float Seconds = 2.2f, PerSecond = 10, Above = .75f, Wide = 250, High = 78, Gone = .01f;

    private float left = Seconds, shown;

    public required SliceManager Food { get; init; }

    /// <summary>Who says it.</summary>
    public required Transform Speaker { get; init; }

    protected override void OnCreated()
    {
        Transform.LocalScale = default;
        Object.Add(new WorldPanel { Nearness = 2 });
        Object.Add(new SceneObject("Bubble", RectTransform.At(Anchor.Centre, 0, 0, Wide, High))
        {
            new BubbleFace { Radius = 34 }, Widgets.Text(RectTransform.Fill(12, 10, 12, 6), "Missed me!", Theme.Plain(38)),
        });
    }

    protected override void OnLateUpdate()
    {
        bool speaks = Food.EatablePieces.Count > 0 && !Food.IsEating && left > 0;
        if (speaks) left -= Clock.Delta;
        shown = shown.Nearing(speaks ? 1 : 0, PerSecond);
        Transform.LocalScale = new(shown < Gone ? 0 : shown);
        Transform.Position = Speaker.Position + Stage.Current.Camera.Up * Above;
    }
}
