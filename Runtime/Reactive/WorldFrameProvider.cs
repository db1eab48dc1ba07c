namespace Quandrel.Runtime;

using R3;

/// <summary>Gives reactive streams the frames of the world that is played on their thread.</summary>
internal sealed class WorldFrameProvider : FrameProvider
{
    public override long GetFrameCount() => Clock.FrameCount;

    public override void Register(IFrameRunnerWorkItem callback) => World.Current.Get<ReactiveLoop>().Add(callback);
}
