namespace Quandrel.BoltTwist;

using Quandrel.Runtime;

/// <summary>The aim of every board: not one plank is held any more, and all lie below the door.</summary>
public sealed class FreeDoor : Component
{
    private readonly List<Plank> _planks = [];

    /// <summary>The height below which a plank is out of the way.</summary>
    public float _doorstep = 1.7f;

    /// <summary>Raised once.</summary>
    public event Action? Opened;

    public bool IsOpen { get; private set; }

    protected override void OnStarted() => _planks.AddRange(Scenes.FindAll<Plank>());

    protected override void OnUpdate()
    {
        if (IsOpen) return;
        foreach (var plank in _planks)
            if (plank.HeldBy > 0 || plank.Transform.Position.Y > _doorstep) return;
        IsOpen = true;
        Opened?.Invoke();
    }
}
