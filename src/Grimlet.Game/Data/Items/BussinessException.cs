namespace Grimlet.Game;

/// <summary>Raised for an item that the catalogue lacks, or whose kind cannot be owned.</summary>
public sealed class BussinessException(int errorCode) : ApplicationException($"Item operation failed with code {errorCode}")
{
    public const int UnknownItem = 1;

    public readonly int m_ErrorCode = errorCode;
}
