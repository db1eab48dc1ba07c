namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Strangers come into view below the counters, whole: behind those one would see only their feet.</summary>
internal sealed class FarOff : Component
{
    private const float Every = .1f;

    /// <summary>Whoever is higher than this share of the picture lies behind them with his hat.</summary>
    private const float Counters = .7f;

    private readonly Vanishing gone = new();
    private float next;

    protected override void OnLateUpdate()
    {
        if (Clock.Time >= next) Look();
        gone.Update();
    }

    protected override void OnDisabled() => gone.ShowAll();

    private void Look()
    {
        next = Clock.Time + Every;
        var camera = OutputCamera.Main;
        if (camera == null) return;
        foreach (var raft in Scenes.FindAll<RaftBehaviour>())
            if (!raft.IsPlayerRaft && LiesAbove(raft, camera)) gone.Hide(raft.Object);
    }

    private static bool LiesAbove(RaftBehaviour raft, OutputCamera camera)
    {
        foreach (var piece in raft.Pieces)
            if (camera.WorldToScreen(piece.Transform.Position).Y < Counters * GameView.Height) return false;
        return true;
    }
}
