namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Belongs on the screen of a defeat: one sees at a glance why, and how he takes it who sits in the tub.</summary>
internal sealed class NoRoom : Component
{
    /// <summary>Until the row lies above the keys and his cap below the title.</summary>
    private const float StepsBack = 3.2f, Seconds = .8f;

    public required Transform Camera { get; init; }
    public required SceneObject Bather { get; init; }

    protected override void OnEnabled()
    {
        Camera.TweenMove(Camera.Position - Camera.Forward * StepsBack, Seconds).Ease(Ease.InOutSine);
        Bather.FindDeep("Head")!.Add(new SceneObject("Mouth", new Vector3(0, Figure.HeadMiddle, 0)) { Faces.Gasp.Airy() });
    }
}
