namespace Quandrel.WallJumping;

using Quandrel.Runtime;

/// <summary>A hint that is gone with the first leap.</summary>
public sealed class FirstLeap : Component
{
    private global::WallJumper? jumper;

    protected override void OnStarted() => jumper = Scenes.Find<global::WallJumper>();

    protected override void OnUpdate()
    {
        if (jumper != null && !jumper.IsClinging) Object.Destroy();
    }
}
