namespace Quandrel.GrillRush.Customers;

using System.Numerics;
using Quandrel.GrillRush.DriveThru;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Decides who comes, what he orders, and where he goes with it.</summary>
public interface ICustomersController
{
    Task SetupAfterSceneLoad(CancellationToken ct);

    void RefreshUnlocksFromSaveState();

    /// <summary>Sends who has been served to his seat. None: nobody could go.</summary>
    Option<(ITable Table, int Seat)> ForwardFirstToTheTable(IEnumerable<ITable> availableTables);

    void EmptyTableOfCustomers(ITable table);

    void RegisterListener(ICustomerReachedTableListener handler);

    void UnregisterListener(ICustomerReachedTableListener handler);

    IEnumerable<ICustomer> CustomersAtTable(ITable table);

    Task GiveBurgersToCustomer(ICustomer customer, IEnumerable<SceneObject> burgers, CancellationToken ct);

    void CarOrderFilled(ICarCustomer customer);

    void UpdateRequest(ICarCustomer customer);

    Option<ICustomer> NextCustomerAtCounter { get; }

    Option<ICarCustomer> NextCustomerAtCarLane { get; }

    void RunGameloop(TimeSpan interval);

    /// <summary>Somebody who already sat there when the player last left.</summary>
    Option<ICustomer> SpawnCustomerAtTable(ITable seatedTable, Vector3 position, int burgerCount);
}
