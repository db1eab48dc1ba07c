namespace Quandrel.GrillRush.Customers;

using System.Numerics;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Told of a customer, and where he stands.</summary>
public delegate void CustomerEvent(ICustomer customer, Vector3 position);

/// <summary>Told of a new customer.</summary>
public delegate void NewCustomerInstantiatedHandler();

/// <summary>The customers in the scene: the line, those at the tables, those who leave.</summary>
public interface ICustomerEngine
{
    int CustomersCount { get; }

    /// <summary>Who stands at the counter and wants to be served.</summary>
    Option<ICustomer> CustomerAtFrontOfLine { get; }

    event NewCustomerInstantiatedHandler? OnNewCustomerInstantiated;

    event CustomerEvent? CustomerReachedTable;

    event CustomerEvent? CustomerReachedFrontOfLine;

    Vector3 CustomerRequestBubbleTransform { get; }

    void CheckIfCustomerIsReadyToEat(ICustomer customer, ITable table);

    void SpawnCustomer(Customer customerData, bool isFirstSpawn);

    ICustomer SpawnCustomerAtTable(Vector3 position, Customer customer);

    void MoveNextCustomerToWaitAtCounter();

    void MoveFirstCustomerToTable(ITable table);

    void EmptyTable(ITable table);

    IEnumerable<ICustomer> GetCustomersAtTable(ITable table);

    Task AnimateBurgerToCustomer(SceneObject burger, ICustomer customer, CancellationToken ct);

    void RegisterTimeScale(ReadOnlyReactiveProperty<float> timeScale);
}
