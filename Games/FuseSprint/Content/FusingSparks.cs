namespace Quandrel.FuseSprint.Content;

using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Small stars spray from two runners who become one.</summary>
internal sealed class FusingSparks : Component
{
    private const int Each = 9;

    private readonly Particles stars = new() { Style = SprintEffects.Fusing };
    private bool isFusing;

    public required RunnerCharacter Runner { get; init; }

    protected override void OnCreated() => Object.Add(stars);

    protected override void OnLateUpdate()
    {
        bool fuses = false;
        foreach (var child in Runner.Object.Children) fuses |= child.Get<RunnerCharacter>() != null;
        if (fuses && !isFusing) stars.Emit(Each);
        isFusing = fuses;
    }
}
