namespace Quandrel.GrillRush.PileOfThings;

/// <summary>A number of like things under a name by which the save knows them.</summary>
public interface IStorage
{
    string Id { get; }

    int Amount { get; }

    void SetCapacity(int capacity);

    int Capacity { get; }
}
