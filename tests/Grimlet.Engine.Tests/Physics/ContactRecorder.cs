/*
 * Turns contact callbacks into lines such as `enter Monster`, which tests compare as one ordered
 * list, and merely counts the stays. `OnEnter` runs after its line is written, so a handler that
 * throws or destroys still leaves the entry.
 */
namespace Grimlet.Engine.Tests;

/// <summary>Writes down the contacts of its node.</summary>
internal sealed class ContactRecorder : Component, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter, ICollisionExit
{
    public List<string> Heard { get; } = [];

    public int Stays { get; private set; }

    public Action<Collider>? OnEnter { get; set; }

    public void OnTriggerEnter(Collider other)
    {
        Heard.Add($"enter {other.Node.Name}");
        OnEnter?.Invoke(other);
    }

    public void OnTriggerStay(Collider other) => Stays++;

    public void OnTriggerExit(Collider other) => Heard.Add($"exit {other.Node.Name}");

    public void OnCollisionEnter(Collider other) => Heard.Add($"bump {other.Node.Name}");

    public void OnCollisionExit(Collider other) => Heard.Add($"part {other.Node.Name}");
}
