namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;

/// <summary>Rises above the woodcutter's hat for as long as he stands before it and would hide it.</summary>
internal sealed class OverHat : Component
{
    private const float Aside = .8f, Before = 2.6f, Height = 1.4f, Pace = 7;

    private SceneObject? woodcutter;

    protected override void OnStarted() => woodcutter = Scenes.FindTagged("Player");

    protected override void OnLateUpdate()
    {
        if (woodcutter == null) return;
        var way = Transform.Parent!.Position - woodcutter.Transform.Position;
        bool isHidden = MathF.Abs(way.X) < Aside && way.Z is > 0 and < Before;
        Transform.LocalPosition = new(0, Transform.LocalPosition.Y.Nearing(isHidden ? Height : 0, Pace), 0);
    }
}
