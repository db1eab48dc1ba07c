namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A house ducks once the train has left it behind, and it would only show us its roof.</summary>
internal sealed class ClearsTheView : Component
{
    private const float Nearer = 1.6f, Pace = 6;

    public required float Size { get; init; }

    protected override void OnUpdate()
    {
        var eye = Stage.Current.Camera;
        var manager = Scenes.Find<GameManager>();
        bool isBefore = manager != null && Vector3.Dot(manager.train.Transform.Position - Transform.Position, eye.Forward) > Nearer;
        Transform.LocalScale = new(Transform.LocalScale.X.Nearing(isBefore ? 0 : Size, Pace));
    }
}
