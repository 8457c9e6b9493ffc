Console.WriteLine("Zorvanta");
