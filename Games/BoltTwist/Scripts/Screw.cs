namespace Quandrel.BoltTwist;

using Quandrel.Runtime;

/// <summary>Goes through all holes that lie behind each other where it is.</summary>
public sealed class Screw : Component
{
    /// <summary>"Up" while it is lifted.</summary>
    public required Animator _animator;
    public required Collider _collider;

    /// <summary>The holes that it holds.</summary>
    public List<ScrewHole> MyHoles = [];

    private BoltTwistEngine? _engine;

    /// <summary>It still holds what it held. Taps pass it, so that it can be put back.</summary>
    public void Lift()
    {
        _animator.Set("Up", true);
        _collider.Enabled = false;
    }

    public void Move(ScrewHole newHole)
    {
        foreach (var hole in MyHoles) hole.ScrewRemoved();
        MyHoles.Clear();
        Transform.Position = newHole.Transform.Position;
        TakeHoles();
        _animator.Set("Up", false);
        _collider.Enabled = true;
    }

    protected override void OnStarted()
    {
        _engine = Scenes.Find<BoltTwistEngine>();
        TakeHoles();
    }

    private void TakeHoles()
    {
        if (_engine == null) return;
        foreach (var hole in _engine.FindHoles(this))
        {
            if (!MyHoles.Contains(hole)) MyHoles.Add(hole);
            hole.MyScrew = this;
            if (hole.MyPlank != null) hole.MyPlank.CheckScrewHold();
        }
    }
}
