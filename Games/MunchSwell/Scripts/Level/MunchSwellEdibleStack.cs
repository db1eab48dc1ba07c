namespace Quandrel.MunchSwell.Level;

using Quandrel.Runtime;

/// <summary>Things that stand on each other, and fall from the lowest up as soon as one of them is touched.</summary>
public sealed class MunchSwellEdibleStack : Component
{
    private const float BeforeGathering = 0.5f;

    /// <summary>Added to each member's drag.</summary>
    public float _rigidbodyDrag;

    /// <summary>Seconds from one member to the next.</summary>
    public float _activationInterval = 0.01f;

    private List<MunchSwellEdibleBlock> _blocks = [];
    private bool _activated;

    public void StackTouched(MunchSwellEdibleBlock edible)
    {
        if (_activated) return;
        _activated = true;
        Collapse(edible, DestroyToken).Forget();
    }

    protected override void OnStarted() => Gather(DestroyToken).Forget();

    private async Task Gather(CancellationToken ct)
    {
        await Wait.Seconds(BeforeGathering, ct);
        _blocks = Object.GetAllInChildren<MunchSwellEdibleBlock>();
        _blocks.Sort(static (a, b) => a.Transform.Position.Y.CompareTo(b.Transform.Position.Y));
        foreach (var block in _blocks) block.MyStack = this;
    }

    private async Task Collapse(MunchSwellEdibleBlock touched, CancellationToken ct)
    {
        foreach (var block in _blocks)
        {
            if (block == null || block == touched || !block.Fall(_rigidbodyDrag)) continue;
            await Wait.Seconds(_activationInterval, ct);
        }
    }
}
