namespace EmberAndOath.Client;

/// <summary>A record with collections that are emptied before the server's text fills it again.</summary>
public interface IClearable
{
    void Clear();
}
