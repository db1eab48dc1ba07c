namespace Quandrel.Runtime;

/// <summary>
/// For components that are told when an overlap ends by movement. Switching off or destroying either side ends it silently:
/// who remembers that somebody is inside forgets it in its own disabled hook.
/// </summary>
public interface ITriggerExit
{
    void OnTriggerExit(Collider other);
}
