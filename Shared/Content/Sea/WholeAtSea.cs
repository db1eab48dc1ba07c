namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Other rafts come into the picture with their planks: from below one would see only hats, and from above only feet.</summary>
public sealed class WholeAtSea : Component
{
    private const float Every = .1f;

    private readonly Vanishing gone = new();
    private float next;

    /// <summary>Each of them with its planks.</summary>
    public required Func<IEnumerable<(SceneObject Raft, IEnumerable<Component> Planks)>> Rafts { get; init; }

    /// <summary>Between these shares of the picture's height a plank has to lie.</summary>
    public float Lowest { get; init; } = float.MinValue;

    /// <inheritdoc cref="Lowest"/>
    public required float Highest { get; init; }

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
        foreach (var (raft, planks) in Rafts())
            if (!planks.Any(IsSeen)) gone.Hide(raft);

        bool IsSeen(Component plank)
        {
            float height = camera.WorldToScreen(plank.Transform.Position).Y / GameView.Height;
            return height > Lowest && height < Highest;
        }
    }
}
