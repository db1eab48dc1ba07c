namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What would hide the train from us springs up as soon as that one is level with it.</summary>
internal sealed class RisesBehind : Component
{
    private const float Beside = .5f, Pace = 9;

    private GameManager? manager;
    private float size, shown;

    protected override void OnCreated()
    {
        size = Transform.LocalScale.X;
        Transform.LocalScale = default;
    }

    protected override void OnStarted() => manager = Scenes.Find<GameManager>();

    protected override void OnUpdate()
    {
        if (manager == null) return;
        bool isBehind = Vector3.Dot(Transform.Position - manager.train.Transform.Position, Stage.Current.Camera.Forward) > -Beside;
        shown = shown.Nearing(isBehind ? 1 : 0, Pace);
        Transform.LocalScale = new(size * shown);
    }
}
