namespace Zorvanta.Sounds.Crowd;

enum Vowel { Ah, Oh, Eh, Ee, Oo, Uh }
