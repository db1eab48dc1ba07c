namespace Quandrel.CubeClog;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>One of the crowd. It goes home in a car of its colour.</summary>
public sealed class Block : Component
{
    private const float LeapSeconds = .5f, ShrinkSeconds = .8f, Spin = 5, Fling = 2;

    public BlockType Type;

    /// <summary>Where it stands, or waits.</summary>
    public Cell? MyCell;

    /// <summary>The shortest way off the board; none for those at its edge, who need none.</summary>
    public List<Cell>? PathToGoal;

    public required MeshRenderer _renderer;
    public required Animator _animator;
    public required Particles _walkParticle;
    public string _movingAnimationName = "isMoving", _sittingAnimationName = "isSitting";
    public Rgba[] _colors = ResetColors();

    /// <summary>The width of the line around those who can go.</summary>
    public float _outline = 7;

    /// <summary>The colours of the snow suits, and of the cars.</summary>
    public enum BlockType
    {
        Red = 0,
        Blue = 1,
        Green = 2,
        Yellow = 3,
        Purple = 4,
        Orange = 5,
    }

    public bool CanMove { get; private set; }

    public static Rgba[] ResetColors() => [0xFF0000, 0x0000FF, 0x00FF00, 0xFFEB04, 0x800080, 0xFF8000];

    public void SetMovable(bool show)
    {
        CanMove = show;
        _renderer.OutlineWidth = show ? _outline : 0;
    }

    public Rgba GetColor(int index) => index >= 0 && index < _colors.Length ? _colors[index] : Rgba.White;

    public void SetBlockColor(BlockType type)
    {
        _renderer.Colour = GetColor((int)type);
        _walkParticle.StartColour = _renderer.Colour;
    }

    public void AnimateMove(bool animate)
    {
        _animator.Set(_movingAnimationName, animate);
        _walkParticle.IsEmitting = animate;
    }

    public void AnimateSit()
    {
        _animator.Set(_sittingAnimationName, true);
        _walkParticle.IsEmitting = false;
    }

    public void AnimateIdle() => _animator.Trigger("idle");

    /// <summary>There was no place left: it slips, tumbles off and is gone.</summary>
    public void AnimateDie()
    {
        AnimateMove(false);
        Object.Add(new Body { UsesGravity = false, Spin = Dice.InSphere() * Spin, Locked = Axes.Move });
        Transform.TweenJump(Transform.Position + Dice.InSphere() * Fling + Vector3.UnitY, 1, LeapSeconds);
        Transform.TweenScale(0, ShrinkSeconds).Ease(Ease.OutQuad).OnComplete(Object.Destroy);
    }

    /// <summary>They don't all breathe in step.</summary>
    protected override void OnStarted() => Tweens.After(Dice.Range(0, 2), AnimateIdle).For(this);
}
