namespace Quandrel.Runtime;

/// <summary>For components that are told in every further physics step that the overlap lasts.</summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider other);
}
