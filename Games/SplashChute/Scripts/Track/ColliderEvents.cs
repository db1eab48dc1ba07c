namespace Quandrel.SplashChute;

using Quandrel.Runtime;

/// <summary>Tells whoever touches an area or a surface what it means to him.</summary>
public sealed class ColliderEvents : Component
{
    public bool _goalArea, _failArea, _finalJumpAproach;

    /// <summary>Who flies into it has reached the goal.</summary>
    public bool IsGoalArea => _goalArea;

    /// <summary>Who flies into it is out.</summary>
    public bool IsFailArea => _failArea;

    /// <summary>The pool comes into view.</summary>
    public bool IsFinalJumpAproach => _finalJumpAproach;
}
