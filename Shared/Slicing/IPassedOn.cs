namespace Quandrel.Shared.Slicing;

using Quandrel.Runtime;

/// <summary>For components beside a <see cref="Sliceable"/>: each part gets one of its own, with the values of that moment.</summary>
public interface IPassedOn
{
    Component PassOn();
}
