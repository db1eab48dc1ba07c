namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What makes way for the woodcutter is there wholly or not at all: half there, a crown would lie over a face like a green veil.</summary>
internal sealed class WholeOrGone : Component
{
    /// <summary>Looks after its own things, before this.</summary>
    public required Lookout View { get; init; }

    protected override void OnLateUpdate()
    {
        foreach (var (_, look) in View.Hiding)
            foreach (var part in look) part.Enabled = part.Opacity == 1;
    }
}
