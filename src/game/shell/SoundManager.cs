/*
 * Takes calls for sounds and music with empty bodies; only the two random pickers compute
 * anything, casting a number from Chance.Between to a sound id.
 */
using Pellomar.Engine;

namespace Pellomar.Game;

public static class SoundManager
{
    public static void CallSound(_IDSon id, float volume = 1, bool stopMusic = false) { }
    public static void ReinitMusic() { }
    public static void CallMusic(_IDMusic id, bool fade = true, bool epic = false) { }
    public static void DoStopMusic() { }
    public static _IDSon GetHitRandom() => (_IDSon)Chance.Between(73, 77);
    public static _IDSon GetMortRandom() => (_IDSon)Chance.Between(79, 81);
}
