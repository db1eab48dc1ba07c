namespace Quandrel.GrillRush.Customers;

using System.Numerics;
using Quandrel.GrillRush.Economy;

/// <summary>Told when a customer has sat down.</summary>
public interface ICustomerReachedTableListener
{
    void CustomerReachedTable(ICustomer customer, Vector3 position, ITable table);
}
