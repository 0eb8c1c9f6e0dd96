using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>One sub-command of tool.sh. Adding a class is enough to add the command.</summary>
public interface IVerb
{
    Command Describe();
}
