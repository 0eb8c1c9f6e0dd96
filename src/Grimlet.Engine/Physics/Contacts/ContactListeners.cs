namespace Grimlet.Engine;

/// <summary>What the five below have in common. Contacts pass over a node that has none of them.</summary>
public interface IContactListener;

/// <summary>A component that is told when a collider on its node begins to overlap another, one of them being a trigger.</summary>
public interface ITriggerEnter : IContactListener
{
    void OnTriggerEnter(Collider other);
}

/// <summary>A component that is told on every later physics step of such an overlap.</summary>
public interface ITriggerStay : IContactListener
{
    void OnTriggerStay(Collider other);
}

/// <summary>A component that is told when such an overlap ends, also by the other collider being switched off or destroyed.</summary>
public interface ITriggerExit : IContactListener
{
    void OnTriggerExit(Collider other);
}

/// <summary>A component that is told when a solid collider on its node bumps into another.</summary>
public interface ICollisionEnter : IContactListener
{
    void OnCollisionEnter(Collider other);
}

/// <summary>A component that is told when two solid colliders part.</summary>
public interface ICollisionExit : IContactListener
{
    void OnCollisionExit(Collider other);
}
