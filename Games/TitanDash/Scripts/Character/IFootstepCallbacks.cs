namespace Quandrel.TitanDash;

/// <summary>Hears every step of a runner.</summary>
public interface IFootstepCallbacks
{
    void OnFootStepDown();
}
