namespace Quandrel.WallJumping;

using Quandrel.Runtime;

/// <summary>A sign that shows itself only where it is whole in the picture, below no button and behind nobody.</summary>
internal sealed class PopsUp : Component
{
    /// <summary>From the height of the camera.</summary>
    private const float Highest = 1.15f, Lowest = -5.3f, PerSecond = 14, Least = .02f;

    private float size;
    private global::WallJumper? climber;

    protected override void OnStarted() => climber = Scenes.Find<global::WallJumper>();

    protected override void OnLateUpdate()
    {
        float above = Transform.Position.Y - Stage.Current.Camera.Position.Y;
        bool isFree = above is > Lowest and < Highest && !OutOfHisWay.IsBehind(climber, Transform.Position);
        size = size.Nearing(isFree ? 1 : 0, PerSecond);
        Transform.LocalScale = new(size < Least ? 0 : size);
    }
}
