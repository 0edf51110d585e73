/*
 * Selects how CommandArgument checks a text and describes its limits.
 */
namespace EmberAndOath.Client;

public enum CommandArgumentType
{
    INTEGER = 0,
    FLOAT = 1,
    STRING = 2,
    ENUM = 3,
    BOOLEAN = 4,
}
