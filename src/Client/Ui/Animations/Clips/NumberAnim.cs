/*
 * Blends plain numbers linearly: a quarter from 2 to 6 is 3.
 */
namespace EmberAndOath.Client;

public abstract class NumberAnim : ValueAnim<float>
{
    protected override float Between(float start, float end, float share) => start + share * (end - start);
}
