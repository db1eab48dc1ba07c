namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Other rafts come into the picture with their planks: from below one would see only hats, and from above only feet.</summary>
internal sealed class WholeAtSea : Component
{
    private const float Every = .1f;

    /// <summary>As shares of the picture's height.</summary>
    private const float Lowest = .03f, Highest = .83f;

    private readonly Vanishing gone = new();
    private float next;

    public required IReadOnlyList<Raft> Rafts { get; init; }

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
        foreach (var raft in Rafts)
            if (raft != null && !IsSeen(raft, camera)) gone.Hide(raft.Object);
    }

    private static bool IsSeen(Raft raft, OutputCamera camera)
    {
        foreach (var block in raft.Blocks)
            if (camera.WorldToScreen(block.Transform.Position).Y / GameView.Height is > Lowest and < Highest) return true;
        return false;
    }
}
